import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { IconLink } from '../../../../components/links/IconLink';
import { ErrorBoundary } from '../../../../components/messages/ErrorBoundary';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { SystemBrowser } from '../../../../core/navigation/SystemBrowser';
import { SpaNavigator } from '../../../../core/navigators/navigators';
import { AI_AGENT_TRACKING_IDS } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgentMessage, AiReplySource } from '../../../../services/aiAgents/aiAgentRecords';
import './texts';

interface SourcesProps {
  message: AiAgentMessage;
  /** Whether the sources' button is flush with the reply's text, as no other button stands beside it. */
  padding: boolean;
}

/** A menu with the sources of an agent's reply. */
export function Sources({ message, padding }: SourcesProps) {
  const sources = (message.sources ?? []).flatMap((source, index) => {
    const View = VIEWS.get(source?.source_type);
    return View ? { id: source.id ?? index, source, View } : [];
  });
  if (!sources.length) return null;
  return (
    <ActionsPopover
      label={localize('navixAI.sources')}
      iconClasses="icon-field-dpd"
      isCapitalizeItems={false}
      ignorePaddingsMode={padding ? 'LEFT' : undefined}
      trackingId={AI_AGENT_TRACKING_IDS.SOURCES_BUTTON_ID}
    >
      {sources.map(({ id, source, View }) => (
        // Leaves out a reply's source that can't be rendered: an error message would be larger than the menu.
        <ErrorBoundary key={id} renderError={() => <span />}>
          <View {...source} />
        </ErrorBoundary>
      ))}
    </ActionsPopover>
  );
}

const LinkSource = ({ display_name: name, link, icon }: AiReplySource) => (
  <IconLink
    iconClasses={keepIconClasses(icon)}
    trackingId="72abee1b-1bfc-4f3f-9c82-acfe2b005c46"
    linkAttrs={{ href: '#' }}
    onClick={(event) => {
      event.preventDefault();
      if (link) openSource(link);
    }}
  >
    {String(name ?? link ?? '')}
  </IconLink>
);

const DocumentSource = ({ display_name: name }: AiReplySource) => (
  <span className="c-ai-agents-chat__document-source">{String(name ?? '')}</span>
);

const VIEWS = new Map<string | undefined, ComponentType<AiReplySource>>([
  ['link', LinkSource],
  ['document', DocumentSource],
]);

/** Keeps only the classes of icons. With other classes, a small icon could cover the page. */
const keepIconClasses = (classes: unknown) =>
  String(classes ?? '')
    .split(/\s+/)
    .filter((name) => /^icon-[\w-]+$/.test(name))
    .join(' ');

/** Opens a page of the client, or an address with a scheme outside the client. */
function openSource(link: string) {
  if (/^[a-z][\w+.-]*:/i.test(link)) SystemBrowser.open(link);
  else SpaNavigator.navigate({ spaUrl: link.replace(/^#/, '') });
}
