import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../../components/buttons/InlineButton';
import { openPart } from '../../../../components/popups/openPart';
import '../texts';

/** A button with which the user requests a column that the report doesn't have. */
export const ColumnSettingsEditorFeedback = ({ reportName }: { reportName: string }) => (
  <div className="c-column-settings-editor-feedback">
    <span className="c-column-settings-editor-feedback__label">
      {localize('reports.reportHub.createReport.isMissingColumn')}
    </span>
    <InlineButton
      trackingId="4d224ad4-6e35-4918-8757-7cee93bc8de3"
      onClick={() =>
        openPart(import('./ColumnFeedbackPanel'), ({ ColumnFeedbackPanel }) =>
          ColumnFeedbackPanel.open({ reportName, isAbovePopup: true }),
        )
      }
    >
      {localize('reports.reportHub.createReport.sendRequest')}
    </InlineButton>
  </div>
);
