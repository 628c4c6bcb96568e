import type { FileRecord } from '@/api/files'
import clip from './clip.mp4?url'
import { carPicture, insidePicture, paintCodes } from './carPicture'
import { paperPicture } from './paperPicture'

const photo = (name: string, address: string) => ({ path: `sample/${name}.jpg`, picPaths: [address, address] })
const photoOf = (color: string) => photo(color, carPicture(color, false))
const otherSideOf = (color: string) => photo(`${color}-other`, carPicture(color, false, true))
const inside = photo('inside', insidePicture)

const portrait = '/documents/identity-card/portrait.svg'
const emblem = '/documents/identity-card/emblem.svg'
const licence = '/documents/identity-card/licence.svg'
const store = '/documents/identity-card/store.svg'
/** Papers that have a look of their own, by their file type. */
const looks: Record<string, string> = {
  143: portrait,
  144: emblem,
  145: portrait,
  146: emblem,
  147: portrait,
  148: emblem,
  160: portrait,
  161: emblem,
  180: portrait,
  182: portrait,
  222: portrait,
  223: emblem,
  224: portrait,
  225: emblem,
  licence,
  store,
}
const plain = '108 113 142 151 152 153 169 170 174 175 178 185 188 189 1002 1041'.split(' ')
const paperOf = (fileType: string) => photo(`paper/${fileType}`, looks[fileType] ?? paperPicture)

/** A report on a car as a document. */
const report = { path: 'sample/report.pdf', picPaths: Array(2).fill('/documents/reports/sample-03.pdf') as string[] }

const film = { path: 'sample/clip.mp4', picPaths: [clip, clip] }

/** Samples are kept like uploads, since the records that hold them may be sent again. */
export const samplePhotos = () =>
  [
    ...paintCodes.flatMap((color) => [photoOf(color), otherSideOf(color)]),
    inside,
    ...[...plain, ...Object.keys(looks)].map(paperOf),
    film,
    report,
  ].map((file) => ({
    ...file,
    type: 'image/svg+xml',
    bytes: new ArrayBuffer(0),
  }))

const group = (fileType: string, files: ReturnType<typeof photo>[]): FileRecord => ({
  fileType,
  filePathVoList: files.map(({ path, picPaths }) => ({ filePath: path, ossFilePathList: picPaths })),
})

/** Photos of cars in these colours. */
export const photos = (fileType: string, ...colors: string[]) => group(fileType, colors.map(photoOf))
/** What a dealer shows of a car in this colour: both sides and the inside. */
export const allAround = (fileType: string, color: string) =>
  group(fileType, [photoOf(color), otherSideOf(color), inside])
/** The photo of a paper. */
export const paper = (fileType: string) => group(fileType, [paperOf(fileType)])
/** Photos of papers by their file type, each with the look of another one. */
export const papersAs = (looks: Record<string, string>) =>
  Object.entries(looks).map(([fileType, look]): FileRecord => ({ ...paper(look), fileType }))
export const reportFile = (fileType: string) => group(fileType, [report])
/** A short film. */
export const video = (fileType: string) => group(fileType, [film])
