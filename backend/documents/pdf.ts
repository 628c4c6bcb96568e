/**
 * Writes a PDF by hand, as one string. textPdf lists the objects of the file, drawn writes what
 * stands on a page, and assemble numbers the objects by their place in the list and adds the table
 * of their offsets. References such as "3 0 R" rely on that place, so the fixed objects can't be
 * reordered alone. Page text is written in hexadecimal, so the whole stays ASCII and string
 * lengths equal byte counts.
 */
const fontSize = 13
/**
 * Nothing here wraps lines or starts new pages. The title stands at 760 and the first line at 760
 * - 20 - 26 = 714, so a 26th line stands at 64, still on the page.
 */
const lineHeight = 26

/** Text as fonts with this encoding take it. */
const encoded = (text: string) =>
  `<${[...Array(text.length).keys()].map((at) => text.charCodeAt(at).toString(16).padStart(4, '0')).join('')}>`

/**
 * The operator ' moves down by the line height before it writes, so lines need no positions of
 * their own.
 */
const drawn = ([title, ...lines]: string[]) =>
  [
    `BT /F ${fontSize + 7} Tf 60 760 Td ${encoded(title!)} Tj`,
    `/F ${fontSize} Tf ${lineHeight} TL 0 -20 Td`,
    ...lines.map((line) => `${encoded(line)} '`),
    'ET',
  ].join('\n')

/** A document of text. Each page begins with its title. Like most contracts it relies on the reader's Chinese font. */
export function textPdf(pages: string[][]) {
  // Five fixed objects come first, then two for each page: the first page is 6 with its content in
  // 7, the second 8 and 9.
  const pageNumber = (index: number) => 6 + index * 2
  const kids = pages.map((_, index) => `${pageNumber(index)} 0 R`)
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids.join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UTF16-H /DescendantFonts [4 0 R] >>',
    `<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /FontDescriptor 5 0 R /W [1 95 500]
/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >> >>`,
    `<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0
/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>`,
    ...pages.flatMap((lines, index) => {
      const content = drawn(lines)
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${pageNumber(index) + 1} 0 R
/Resources << /Font << /F 3 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
  ]
  return assemble(objects)
}

function assemble(objects: string[]) {
  let text = '%PDF-1.4\n'
  // The offset has to be taken before the object is appended. The header has 9 characters, so the
  // first object is listed at 0000000009.
  const places = objects.map((object, index) => {
    const place = text.length
    text += `${index + 1} 0 obj\n${object}\nendobj\n`
    // An entry of this table must be exactly 20 bytes long, which is why a space stands before the
    // line break.
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  // One more than the objects, for the free entry 0 that opens the table.
  const size = objects.length + 1
  return `${text}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer
<< /Size ${size} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF`
}
