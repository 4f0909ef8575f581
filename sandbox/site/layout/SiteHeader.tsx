import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { IconButton } from '../../../ui/platform/components/buttons/IconButton';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { onDemand } from '../../../ui/platform/core/react/onDemand';
import { getFirstScreen } from '../../../ui/platform/core/router/routes';
import { Device } from '../../../ui/platform/core/shell/Device';
import { loadPart } from '../../../ui/platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from '../../../ui/start/whenFirstPageIsReady';
import { AskHrButton } from './AskHrButton';
import { HelpButton } from './HelpButton';
import { menuState, toggleMenu } from './menuState';
import { PhoneTitle } from './PhoneTitle';
import { pageTitle, place } from './place';
import { SkipLinks } from './SkipLinks';
import { TodoLink } from './TodoLink';
import { UserMenu } from './UserMenu';
import './SiteHeader.css';
import './texts';

/** Who has the assistant is asked once the first page can be used. */
const AssistantButton = onDemand(async () => {
  await whenFirstPageIsReady();
  const { AiAgentsChatButton } = await loadPart(
    import('../../../ui/platform/navixAI/components/aiAgentsChat/AiAgentsChatButton'),
  );
  return AiAgentsChatButton;
});

/**
 * The bar that stays on top of every page. Once its page has scrolled, it names that page. On a phone it
 * holds the title and the way back of pages that leave them out.
 */
export function SiteHeader() {
  const { isOpen } = useObservableValue(menuState);
  const title = useObservableValue(pageTitle);
  return (
    <>
      <SkipLinks />
      <IconButton
        ariaLabel={localize('site.menu')}
        ariaControls="site-menu"
        aria-expanded={isOpen}
        iconName="icon-menu"
        onClick={toggleMenu}
      />
      {Device.hybrid && <WayBackFromReport />}
      <PhoneTitle>
        <a className="site-home" href={`#${getFirstScreen()}`}>
          <Mark />
          <span className="site-home__name">{User.company?.name}</span>
        </a>
        <span className="site-page-title" aria-hidden="true">
          {title}
        </span>
      </PhoneTitle>
      <AssistantButton />
      <AskHrButton />
      {User.show_personal_experience && <HelpButton />}
      <TodoLink />
      <UserMenu />
    </>
  );
}

/** In the phone app, a report has none of its own. */
function WayBackFromReport() {
  const route = useObservableValue(place);
  if (!route.startsWith('reports/library/')) return null;
  return <BackButton isHideLabel isShowDisabled={false} fallback="reports/library" />;
}

const Mark = () => (
  <svg className="site-home__mark" viewBox="0 0 24 24" aria-hidden="true">
    <path d="M20.942 13.021a9 9 0 1 0 -9.407 7.967" />
    <path d="M12 7v5l3 3" />
    <path d="M15 19l2 2l4 -4" />
  </svg>
);
