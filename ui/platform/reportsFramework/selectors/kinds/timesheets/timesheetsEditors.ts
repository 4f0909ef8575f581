import { localize } from '@tovu/i18n';
import { createFlagEditor } from '../../editors/createFlagEditor';
import type { Editors } from '../../editors/editorChunks';
import './texts';

const MyTimesheetsOnlySelector = createFlagEditor('MyTimesheetsOnlySelector', {
  parameter: 'LimitTS',
  getLabel: () => localize('time.myTimesheetsOnly'),
});

export const timesheetsEditors: Editors = { MyTimesheetsOnlySelector };
