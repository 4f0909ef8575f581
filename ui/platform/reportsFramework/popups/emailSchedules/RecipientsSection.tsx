/*
 * Edits who receives the email of a schedule and with whose permissions the view is read. The
 * user, an account, a group and a list of single addresses can be combined, and are kept together
 * in config.recipients. There is no state here: the controls build a new recipients object or pick
 * a run_as value and pass it to onChange, and the result comes back through config.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { SimpleGroup } from '../../../components/layout/SimpleGroup';
import { EmployeeSingleSelectReportLookupControl } from '../../../components/lookupsReportBased/catalog/EmployeeReportLookups';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import type { SectionProps } from './EmailSchedulePopup';
import { type EditableEmailConfig, type EmailRecipients, RUN_AS_OPTIONS } from './emailConfigs';
import { GroupsLookup } from './GroupsLookup';
import './texts';

const ADD_RECIPIENT_EMAIL = '8d9d15b6-cc67-477b-a6c4-ca1e4e7291b7';

/** The recipients of the email, and whose permissions decide on the rows that it contains. */
export function RecipientsSection({ config, onChange }: SectionProps) {
  const { recipients } = config;
  const { account, emails } = recipients;
  // Recipients are handed over complete, because onChange takes changes by top-level field.
  // Ticking the box for oneself, for example, yields a copy with the new me and the same account,
  // group and emails; the change alone would lose those.
  const change = (changes: Partial<typeof recipients>) =>
    onChange({ recipients: { ...recipients, ...changes } });
  // The keys of RUN_AS_OPTIONS are the stored values, and its values are text keys. Object.entries
  // types the keys as plain strings, which is why the chosen value is cast back to the type of
  // run_as.
  const rights = Object.entries(RUN_AS_OPTIONS).map(([value, key]) => ({
    value,
    label: localize(key),
  }));
  // The add button appends a blank entry, so emails can contain blanks until they are filled in. A
  // cleared account arrives as null or undefined and is stored as undefined.
  return (
    <SimpleGroup
      title={<span className="e-required-heading">{localize('reports.recipients')}</span>}
    >
      <LayoutColumns layout={1} isForm noPadding noMaxWidth>
        <CheckBox
          name="me"
          label={localize('reports.sendToMe')}
          checked={recipients.me === true}
          onChange={(me) => change({ me })}
        />
      </LayoutColumns>
      <LayoutColumns layout={2} isForm noPadding>
        <EmployeeSingleSelectReportLookupControl
          name="account"
          label={localize('reports.account')}
          popupTitle={localize('hr.employeeLookup')}
          placeholder={localize('core.search')}
          browseButtonAriaLabel={localize('reports.browseAccounts')}
          value={account}
          onChange={(chosen) =>
            change({ account: (chosen ?? undefined) as EmailRecipients['account'] })
          }
        />
        <GroupsLookup group={recipients.group} onChange={(group) => change({ group })} />
      </LayoutColumns>
      <Emails
        emails={emails}
        onRecipientEmailsChange={(email, index) => change({ emails: emails.with(index, email) })}
        onDeleteRecipientEmail={(index) => {
          // toSpliced returns a copy, so the array in config stays untouched and React sees a new
          // one.
          const left = emails.toSpliced(index, 1);
          // At least one field stays: deleting the second of two entries leaves the first, and
          // deleting the only entry leaves a blank one.
          change({ emails: left.length ? left : [''] });
        }}
      />
      <IconButton
        iconName="icon-plus"
        modifiers="m-extra-small-icon"
        trackingId={ADD_RECIPIENT_EMAIL}
        onClick={() => change({ emails: [...emails, ''] })}
      >
        {localize('core.add')}
      </IconButton>
      <LayoutColumns layout={2} isForm noPadding>
        <SelectUnifiedControl
          name="run_as"
          label={localize('reports.viewEmailedReportWith')}
          options={rights}
          value={config.run_as}
          onChange={(run_as) => onChange({ run_as: run_as as EditableEmailConfig['run_as'] })}
        />
      </LayoutColumns>
    </SimpleGroup>
  );
}

interface EmailsProps {
  /**
   * The rows are keyed by position, so equal or blank entries don't clash, and a field keeps its
   * focus while its text changes.
   */
  emails: readonly string[];
  onRecipientEmailsChange: (email: string, index: number) => void;
  /**
   * The index must lie within the current list. It comes from the rendered rows, which follow the
   * same array.
   */
  onDeleteRecipientEmail: (index: number) => void;
}

/**
 * The row's index is appended to this id and to DELETE, so that clicks in different rows can be
 * told apart.
 */
const HELP = '15cb7f5b-92a8-4b8b-ab47-00eaab13990f';
const DELETE = '1c7a4583-6a1b-4b26-8638-8dba59475533';

/** Additional email addresses, each with its own field. */
const Emails = ({ emails, onRecipientEmailsChange, onDeleteRecipientEmail }: EmailsProps) => (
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
