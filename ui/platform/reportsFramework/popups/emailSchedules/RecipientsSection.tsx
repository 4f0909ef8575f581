import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { SimpleGroup } from '../../../components/layout/SimpleGroup';
import { EmployeeSingleSelectReportLookupControl } from '../../../components/lookupsReportBased/catalog/EmployeeReportLookups';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import type { SectionProps } from './EmailSchedulePopup';
import { Emails } from './Emails';
import { type EditableEmailConfig, type EmailRecipients, RUN_AS_OPTIONS } from './emailConfigs';
import { GroupsLookup } from './GroupsLookup';
import './texts';

const ADD_RECIPIENT_EMAIL = '8d9d15b6-cc67-477b-a6c4-ca1e4e7291b7';

/** Who gets the e-mail, and whose rows it has. */
export function RecipientsSection({ config, onChange }: SectionProps) {
  const { recipients } = config;
  const { account, emails } = recipients;
  const change = (changes: Partial<typeof recipients>) =>
    onChange({ recipients: { ...recipients, ...changes } });
  const rights = Object.entries(RUN_AS_OPTIONS).map(([value, key]) => ({
    value,
    label: localize(key),
  }));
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
          const left = emails.toSpliced(index, 1);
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
