import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  insights_explorer: {
    toolbar: {
      classic_view: 'Classic: a column for each field',
      compact_view: 'Compact: all fields in one column',
      grand_totals: 'Grand totals',
      grand_totals_off: 'Don’t show grand totals',
      grand_totals_on: 'Show grand totals',
      grand_totals_on_columns: 'Show for columns only',
      grand_totals_on_rows: 'Show for rows only',
      layout_options: 'Layout options',
      subtotals: 'Subtotals',
      subtotals_off: 'Don’t show subtotals',
      subtotals_on: 'Show subtotals',
      subtotals_on_columns: 'Show subtotals for columns only',
      subtotals_on_rows: 'Show subtotals for rows only',
    },
  },
  reports: { layout: 'Layout' },
});
