/** PDF files on an external site, to which letters link: the lines of each page, beginning with a heading. */
export const pdfFiles: Record<string, readonly string[][]> = {
  'North pier.pdf': [
    [
      'Work on the north pier',
      'The new crane lifts up to 12 tonnes.',
      'Nobody stands under a load, not even for a moment.',
      'Radio channel 4 is for the crane alone.',
    ],
    [
      'In case of wind',
      'From force 6 on, the crane rests.',
      'Loads that hang are put down first.',
      'The shift leader says when work goes on.',
    ],
  ],
};
