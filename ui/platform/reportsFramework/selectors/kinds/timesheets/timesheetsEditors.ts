import { localize } from '@tovu/i18n';
import { createFlagEditor } from '../../editors/createFlagEditor';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { DetailedHoursOverviewSelector } from './DetailedHoursOverviewSelector';
import './texts';

const MyTimesheetsOnlySelector = createFlagEditor('MyTimesheetsOnlySelector', {
  parameter: 'LimitTS',
  getLabel: () => localize('time.myTimesheetsOnly'),
});

const snapshots = { list: 'items', valueField: 'id', labelField: 'label' };

export const timesheetsEditors: Editors = {
  DetailedHoursOverviewSelector,
  MyTimesheetsOnlySelector,
  SnapshotSelector: createOptionsEditor('SnapshotSelector', {
    ...snapshots,
    parameter: 'Snapshot',
  }),
  HistoricalSnapshotSelector: createOptionsEditor('HistoricalSnapshotSelector', {
    ...snapshots,
    parameter: 'HistoricalSnapshot',
  }),
};
