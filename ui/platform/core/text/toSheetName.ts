/** A title as a valid name of a sheet in a spreadsheet, or `otherwise` if no text remains. */
export const toSheetName = (title: string, otherwise: string) =>
  title
    .replace(/[\\/?*[\]:']/g, ' ')
    .trim()
    .slice(0, 31) || otherwise;
