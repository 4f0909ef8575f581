/*
 * Adds the texts for grouping a report, where {0} marks the place of an inserted value.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    addGroup: 'Add level',
    deleteGroupLevel: 'Delete level {0}',
    group: 'Group',
    selectColumn: 'Choose column',
    umbrellaTooltip: 'These columns are always grouped together: {0}',
    ungroupAll: 'Ungroup all',
  },
});
