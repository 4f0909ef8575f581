/*
 * Registers the popup's English texts as soon as the module is loaded. Modules that call localize
 * import it for this effect alone. The nesting gives the dotted keys: addCondition within reports
 * is looked up as reports.addCondition.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * The place in braces is filled in with the rule's number, giving "Rule 1" for the first. The
 * tests find rules and buttons by these texts, so changing one breaks them.
 */
export const texts = addTexts({
  core: {
    condition: 'Condition',
    delete: 'Delete',
    moreActions: 'More actions',
    moveDown: 'Move down',
    moveUp: 'Move up',
    preview: 'Preview',
    value: 'Value',
  },
  editor: { 'Font Family': 'Font' },
  insights_explorer: {
    conditions: {
      lastWins: 'If several rules match, the last one applies.',
      ownFormula: 'Custom formula',
      rule: 'Rule {place}',
    },
    toolbar: { no_active_conditions: 'Add a rule to color cells by their values.' },
  },
  reports: {
    addCondition: 'Add rule',
    conditionalFormatting: 'Conditional formatting',
    fontSize: 'Font size',
    metricS: 'Metric',
    pivotPopups: {
      colorPalettePickerPopup: {
        highlightColor: 'Highlight',
        textColor: 'Text color',
        textExample: 'This is how it looks',
        title: 'Colors',
      },
      conditionalFormatting: {
        allMetrics: 'All metrics',
        previewText: '123.45',
        secondValue: 'Second value',
      },
    },
  },
});
