/** The size of a page, its margin, and the distance between lines, in points. */
export const PAGE = { width: 595, height: 842, margin: 64, lineHeight: 26 };
export const fontSize = (line: number) => (line ? 14 : 22);

/** A PDF file with these pages, each a list of lines in Latin letters. */
export function writeTextPdf(pages: readonly string[][]) {
  const { width, height, margin, lineHeight } = PAGE;
  // Pages are the PDF's objects 4, 6, 8 etc., each before its text. Objects 1 to 3 are about the file.
  const pageNumbers = pages.map((_, index) => 4 + 2 * index);
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pages.length}/Kids[${pageNumbers.map((number) => `${number} 0 R`).join(' ')}]>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>',
    ...pages.flatMap((lines, index) => {
      const text = lines
        .map((line, row) => {
          const words = line.replace(/[\\()]/g, '\\$&');
          return `/F ${fontSize(row)} Tf 0 -${lineHeight} Td (${words}) Tj`;
        })
        .join(' ');
      const stream = `BT ${margin} ${height - margin} Td ${text} ET`;
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${width} ${height}]/Resources<</Font<</F 3 0 R>>>>/Contents ${5 + 2 * index} 0 R>>`,
        `<</Length ${stream.length}>>stream\n${stream}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj${object}endobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`;
  return Buffer.from(file + end, 'latin1');
}
