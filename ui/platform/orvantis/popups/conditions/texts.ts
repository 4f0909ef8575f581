import { addTexts } from '../../../core/i18n/addTexts';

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
      lastWins: 'Where several rules match, the last one counts.',
      ownFormula: 'Own formula',
      rule: 'Rule {place}',
    },
    toolbar: { no_active_conditions: 'No cells are colored yet. Add a rule to begin.' },
  },
  reports: {
    addCondition: 'Add a rule',
    conditionalFormatting: 'Conditional formatting',
    fontSize: 'Font Size',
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
    selectDataMetric: 'Metrics',
  },
});
