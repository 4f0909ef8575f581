/*
 * Shows the field for choosing a message template, with a label that links to the screen where
 * templates are set up. The suggestions and the lookup's table both go through `find`, so they
 * filter the same list by the same rule. A choice is handed to `onTemplateChange`, and the field
 * then shows the `template` that comes back in the props. Clearing the field gives no option and
 * is ignored.
 */
import { localize } from '@tovu/i18n';
import { SimpleLink } from '../../../../components/links/SimpleLink';
import type { LookupTableSearch } from '../../../../components/lookups/lookupTable';
import { SingleSelectLookup } from '../../../../components/lookups/SingleSelectLookup';
import { takePage } from '../../../../components/lookups/searchInMemory';
import { useSuggestions } from '../../../../components/lookups/useSuggestions';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { BlendedUrl } from '../../../../core/navigators/BlendedUrl';
import { containsIgnoreCase } from '../../../../core/text/stringUtils';
import { EmailNotificationService } from '../../../../services/messages/EmailNotificationService';
import type { TemplateOption } from '../../../../services/messages/messageRecords';
import type { MessageEditing } from './MessageEditing';
import './texts';

/**
 * The classic site opens this one control for both kinds of template, so only the parameters tell
 * them apart.
 */
const SETTINGS_CONTROL = 'tovu.program.ui.profs.notif.UiControl_SpecificTemplateList';

/** The field in which the user selects a template for the message. */
export function TemplateView({ popup, template, onTemplateChange }: MessageEditing) {
  const { emailEventId = '', isEmployee, isBroadcast } = popup;
  // The service gets just the event's id, so the typed text is matched here, against the display
  // name. A response without `items` counts as an empty list.
  const find = async (text: string) => {
    const { items } = await EmailNotificationService.getTemplates(emailEventId);
    return (items ?? []).filter(({ display_name }) => containsIgnoreCase(display_name, text));
  };
  const suggestions = useSuggestions(async (text) => ({ options: await find(text) }), emailEventId);
  // The page is cut from the filtered list, so paging has to come after the search. In the other
  // order, matches on later pages would be missed.
  const search: LookupTableSearch = async (request) => takePage(await find(request.q), request);

  const title = localize('core.templateToUse');
  return (
    <SingleSelectLookup
      {...suggestions}
      name="template"
      label={
        <SimpleLink title={title} onClick={() => openSettings(Boolean(isEmployee && isBroadcast))}>
          {title}
        </SimpleLink>
      }
      placeholder={localize('core.selectTemplate')}
      popupTitle={title}
      listLabelFieldName="display_name"
      listValueFieldName="id"
      tableSettings={EMAIL_POPUP_CONSTANTS.TEMPLATE_TABLE_SETTINGS}
      onTableSearch={search}
      value={template?.id}
      chosenOption={template}
      useNewFormat
      onChange={({ option }) => option && onTemplateChange(option as TemplateOption)}
    />
  );
}

/**
 * Opens the settings for message templates. The client has a separate screen for templates of broadcast
 * messages, while the classic site shows all templates on the same screen.
 */
async function openSettings(isBroadcast: boolean) {
  // The same parameters go to the client's screen and to the classic control, so both are told the
  // same event and titles.
  const params = isBroadcast ? BROADCAST : COMMUNICATION;
  const baseUrl = isBroadcast
    ? 'settings/globalSetup/broadcastMessageTemplates'
    : 'settings/hrSetup/applicantTrackingRecruitment/templatesLibrary/communicationTemplates';
  const link = new BlendedUrl({
    spa: { baseUrl, params },
    classic: { impl: SETTINGS_CONTROL, params },
  });
  await link.routeWithSavedState();
}

/**
 * These constants stand below the function that reads them. That works because it runs on a click,
 * after the module has loaded; a call while it loads would throw.
 */
const BROADCAST = {
  ShowOnlyForEventId: 'BROADCAST_MESSAGE',
  title: 'Broadcast Message Templates',
  editTitle: 'Broadcast Message Template',
  bread: 'Company Settings|Global Setup',
  reportUrl: '/ta/broadcast/BroadcastMessageTemplate',
};
const COMMUNICATION = {
  ShowOnlyForEventId: 'APPLICANT_COMMUNICATION',
  title: 'Applicant Email Templates',
  editTitle: 'Applicant Email Template',
  bread: 'Recruitment|Configuration|Communication Templates',
};
