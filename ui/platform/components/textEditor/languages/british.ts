/** British spellings for the editor library's texts. */
export const texts = {
  'Align center': 'Align centre',
  Center: 'Centre',
  Color: 'Colour',
  'Color Picker': 'Colour picker',
  'Color swatch': 'Colour swatch',
  'Text color': 'Text colour',
  'Background color': 'Background colour',
  'Border color': 'Border colour',
  'Custom color': 'Custom colour',
  'Remove color': 'Remove colour',
  'Hex color code': 'Hex colour code',
  'Light Gray': 'Light Grey',
  'Medium Gray': 'Medium Grey',
  Gray: 'Grey',
  'Dark Gray': 'Dark Grey',
};
