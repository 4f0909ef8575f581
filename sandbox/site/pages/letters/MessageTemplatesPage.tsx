/*
 * Shows message templates read-only, in two steps. The names are loaded first and become the items
 * of an accordion; the content of a template is loaded by its id, in a `Loaded` of its own. A slow
 * or failed template therefore doesn't hold up the list of names.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Accordion } from '../../../../ui/platform/components/display/Accordion';
import { TextEditor } from '../../../../ui/platform/components/textEditor/TextEditor';
import { loadTemplate, loadTemplateNames } from '../../data/messageTemplates';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import './MessageTemplatesPage.css';
import './texts';

/** Shows the templates for messages to employees. */
export const MessageTemplatesPage = () => (
  <CardPage
    title={localize('site.letters.templates')}
    subtitle={localize('site.letters.templatesSubtitle')}
  >
    <Loaded load={loadTemplateNames} skeleton={<Skeleton rows={4} />}>
      {({ items }) => <Templates items={items} />}
    </Loaded>
  </CardPage>
);

/**
 * The type of the props is taken from what `loadTemplateNames` resolves to, so a change there
 * shows up here as a type error.
 */
function Templates({ items }: Awaited<ReturnType<typeof loadTemplateNames>>) {
  // Undefined means that no template is open. With one id for the whole list, opening a template
  // collapses the previous one.
  const [openId, setOpenId] = useState<number>();
  return (
    <Accordion isLight isNoSidePadding>
      {items.map(({ id, display_name }) => (
        <Accordion.Item
          key={id}
          title={display_name}
          height={0}
          isAddSeparators
          isExpanded={id === openId}
          onToggle={(isOpen) => setOpenId(isOpen ? id : undefined)}
        >
          <Template id={id} />
        </Accordion.Item>
      ))}
    </Accordion>
  );
}

/**
 * Subject, message and SMS text are independent, and an empty one is left out along with its
 * element.
 */
const Template = ({ id }: { id: number }) => (
  <Loaded load={() => loadTemplate(id)} skeleton={<Skeleton lines={3} />}>
    {({ subject, message, sms_message }) => (
      <div className="site-message-template">
        {subject && <h3>{subject}</h3>}
        {message && <TextEditor isReadonly isShowBorder={false} value={message} />}
        {sms_message && <p>SMS: {sms_message}</p>}
      </div>
    )}
  </Loaded>
);
