/*
 * Passes the labels of the layout options popup to `addTexts`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * `LayoutOptionsPopupContainer` spells these paths out as strings, such as
 * `insights_explorer.toolbar.subtotals_on_rows`, so a key that is renamed here must be renamed
 * there too.
 */
export const texts = addTexts({
  insights_explorer: {
    toolbar: {
      classic_view: 'Classic: one column for each field',
      compact_view: 'Compact: all fields in one column',
      grand_totals: 'Grand totals',
      grand_totals_off: 'None',
      grand_totals_on: 'For rows and columns',
      grand_totals_on_columns: 'For columns only',
      grand_totals_on_rows: 'For rows only',
      layout_options: 'Layout options',
      subtotals: 'Subtotals',
      subtotals_off: 'None',
      subtotals_on: 'For rows and columns',
      subtotals_on_columns: 'For columns only',
      subtotals_on_rows: 'For rows only',
    },
  },
  reports: { layout: 'Layout' },
});
