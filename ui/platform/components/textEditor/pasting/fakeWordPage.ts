/** For tests and examples: what a word processor puts on the clipboard when the user copies a page. */
const marker = (text: string) =>
  `<!--[if !supportLists]--><span style='font-family:Symbol;mso-fareast-font-family:Symbol'><span style='mso-list:Ignore'>${text}<span style='font:7.0pt "Times New Roman"'>&nbsp;&nbsp;&nbsp;&nbsp; </span></span></span><!--[endif]-->`;
/**
 * The level goes into `mso-list`, where `buildWordLists` reads it, and into the margin: 2 gives
 * `level2` and 1in. All items share `l0`, so another element has to stand between two lists to
 * separate them.
 */
const item = (level: number, mark: string, text: string) =>
  `<p class=MsoListParagraph style='margin-left:${level * 0.5}in;text-indent:-.25in;mso-list:l0 level${level} lfo1'>${marker(mark)}${text}<o:p></o:p></p>`;
/**
 * The text sits in a single paragraph, so that `unwrapParagraph` can move it into the cell.
 * `style` sets the borders, which are read from the cells.
 */
const cell = (text: string, style: string) =>
  `<td width=312 valign=top style='width:233.75pt;${style};padding:0in 5.4pt 0in 5.4pt'><p class=MsoNormal style='margin-bottom:0in;line-height:normal'>${text}<o:p></o:p></p></td>`;

/**
 * Solid and wider than 0, so `hasLine` counts it as a border.
 */
const LINE = 'solid windowtext 1.0pt';

/**
 * Both tables have `border:none` themselves, without which `normalizeBorderlessTables` would skip
 * them. Each cell of the first has a right and a bottom line, so its `border` becomes 1, and that
 * of the second 0.
 */
export const WORD_PAGE = `<html xmlns:o="urn:schemas-microsoft-com:office:office">
<head><meta name=Generator content="Word"><style><!-- p.MsoNormal {margin:0in;font-size:11.0pt;} --></style></head>
<body lang=EN-US style='word-wrap:break-word'>
<!--StartFragment-->
<p class=MsoNormal><b>Safety on the <u>north</u> pier</b><o:p></o:p></p>
${item(1, '·', 'Wear a helmet')}
${item(2, 'o', 'Yellow for guests')}
${item(2, 'o', 'White for crane drivers')}
${item(1, '·', 'Stay behind the line')}
<p class=MsoNormal>In this order:</p>
${item(1, '1.', 'Sign in')}
${item(1, '2.', 'Fetch the radio')}
<table class=MsoTableGrid border=1 cellspacing=0 cellpadding=0 style='border-collapse:collapse;border:none;mso-border-alt:solid windowtext .5pt'>
<tr>${cell('Shift', `border:${LINE}`)}${cell('Begins', `border:${LINE};border-left:none`)}</tr>
<tr>${cell('Early', `border:${LINE};border-top:none`)}${cell('5:45', `border-top:none;border-left:none;border-bottom:${LINE};border-right:${LINE}`)}</tr>
</table>
<p class=MsoNormal>&nbsp;</p>
<table class=MsoTableGrid border=0 cellspacing=0 cellpadding=0 style='border-collapse:collapse;border:none'>
<tr>${cell('Harbour master', 'border:none')}${cell('Signature', 'border:none')}</tr>
</table>
<!--EndFragment-->
</body></html>`;
