import {
  AnnotationMode,
  getDocument,
  GlobalWorkerOptions,
  TouchManager,
  VerbosityLevel,
} from 'pdfjs-dist/legacy/build/pdf.mjs'
// oxlint-disable-next-line import/default -- its address, not its content
import worker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker&url'
import { EventBus, PDFViewer } from 'pdfjs-dist/legacy/web/pdf_viewer.mjs'
import { inTime } from '@/utils/time'

GlobalWorkerOptions.workerSrc = worker

const longestDownload = 60_000
const largestZoom = 5
/** A page drawn larger than this may stay white on an iPhone; zoomed in, only the part in sight is drawn sharp. */
const maxCanvasPixels = 2 ** 23

/** Gives out the packaged files that documents need besides their own content. */
class PackagedFiles {
  async fetch({ filename }: { filename: string }) {
    const { addressOf } = await import('./pdfFiles')
    return new Uint8Array(await (await fetch(addressOf(filename))).arrayBuffer())
  }
}

async function download(url: string, signal: AbortSignal) {
  const reply = await fetch(url, { signal })
  if (!reply.ok) throw new Error(`HTTP ${reply.status}`)
  return new Uint8Array(await reply.arrayBuffer())
}

/** Shows a document in a box with a child for its pages, which are drawn as they come near. */
export async function showPdf(box: HTMLDivElement, url: string, signal: AbortSignal) {
  // Loaded here, since the library leaves a refused address as an error that nobody can catch.
  const data = await inTime(download(url, signal), longestDownload)
  const loading = getDocument({ data, BinaryDataFactory: PackagedFiles, verbosity: VerbosityLevel.ERRORS })
  signal.addEventListener('abort', () => loading.destroy())
  const document = await loading.promise
  const options = {
    container: box,
    eventBus: new EventBus(),
    textLayerMode: 0,
    annotationMode: AnnotationMode.ENABLE,
    removePageBorders: true,
    maxCanvasPixels,
    abortSignal: signal,
  }
  const viewer = new PDFViewer(options)
  viewer.setDocument(document)
  await viewer.firstPagePromise
  viewer.currentScaleValue = 'page-width'
  zoomByPinching(viewer, signal)
}

function zoomByPinching(viewer: PDFViewer, signal: AbortSignal) {
  const smallest = viewer.currentScale
  let scale = smallest
  const gestures = {
    container: viewer.container,
    signal,
    onPinching(origin: number[], before: number, now: number) {
      scale = Math.min(Math.max((scale * now) / before, smallest), smallest * largestZoom)
      viewer.updateScale({ scaleFactor: scale / viewer.currentScale, origin, drawingDelay: 300 })
    },
  }
  // Its types know no gesture.
  return new TouchManager(gestures as never)
}
