/** Some signs may not stand in the name of a spreadsheet's sheet, and not more than 31. */
export const toSheetName = (title: string, otherwise: string) =>
  title
    .replace(/[\\/?*[\]:']/g, ' ')
    .trim()
    .slice(0, 31) || otherwise;
