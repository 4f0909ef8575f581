/*
 * Renders a labelled email field with a tooltip and a delete button for each entry of a list. It
 * holds no state: edits and deletions go to the caller with the entry's index, and the changed
 * list must come back through emails to be seen.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import './texts';

interface EmailsProps {
  emails: readonly string[];
  /**
   * The index is the position in the current emails array. It is also the React key, so a field
   * keeps its identity while its text changes.
   */
  onRecipientEmailsChange: (email: string, index: number) => void;
  onDeleteRecipientEmail: (index: number) => void;
}

/**
 * Each row appends its index, so the tracking id of the first tooltip ends in -0.
 */
const HELP = '15cb7f5b-92a8-4b8b-ab47-00eaab13990f';
const DELETE = '1c7a4583-6a1b-4b26-8638-8dba59475533';

/** Addresses outside the company, a line for each. */
export const Emails = ({
  emails,
  onRecipientEmailsChange,
  onDeleteRecipientEmail,
}: EmailsProps) => (
  <ul className="e-emails">
    {emails.map((email, index) => (
      <li key={index}>
        <ContextInfoWithTooltip
          text={localize('reports.emailAddressTooltip')}
          textTitle={localize('reports.emails')}
          trackingId={`${HELP}-${index}`}
          styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
        >
          <TextInputControl
            name={`emails_${index}`}
            type="email"
            label={localize('reports.emails')}
            value={email}
            onChange={(text) => onRecipientEmailsChange(text, index)}
          />
        </ContextInfoWithTooltip>
        <IconButton
          iconName="icon-delete"
          ariaLabel={localize('reports.deleteAdditionalEmail')}
          trackingId={`${DELETE}-${index}`}
          onClick={() => onDeleteRecipientEmail(index)}
        />
      </li>
    ))}
  </ul>
);
