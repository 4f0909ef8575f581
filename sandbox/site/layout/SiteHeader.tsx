import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { IconButton } from '../../../ui/platform/components/buttons/IconButton';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../ui/platform/core/react/hooks/modifierHooks';
import { onDemand } from '../../../ui/platform/core/react/onDemand';
import { getFirstScreen } from '../../../ui/platform/core/router/routes';
import { Device } from '../../../ui/platform/core/shell/Device';
import { loadPart } from '../../../ui/platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from '../../../ui/start/whenFirstPageIsReady';
import { AskHrButton } from './AskHrButton';
import { HelpButton } from './HelpButton';
import { menuState, toggleMenu } from './menuState';
import { PhoneTitle } from './PhoneTitle';
import { isExplorer, pageTitle, place } from './place';
import { SkipLinks } from './SkipLinks';
import { TodoLink } from './TodoLink';
import { UserMenu } from './UserMenu';
import './SiteHeader.css';
import './texts';

/** The assistant's button. Whether the user has the assistant is checked after the first page is ready. */
const AssistantButton = onDemand(async () => {
  await whenFirstPageIsReady();
  const { AiAgentsChatButton } = await loadPart(
    import('../../../ui/platform/navixAI/components/aiAgentsChat/AiAgentsChatButton'),
  );
  return AiAgentsChatButton;
});

/**
 * The header that stays at the top of every page. After scrolling, it shows the page's title. On phones it
 * also shows the title and the back button of pages that don't render them there.
 */
export function SiteHeader() {
  const { isOpen } = useObservableValue(menuState);
  const title = useObservableValue(pageTitle);
  const route = useObservableValue(place);
  const isNarrow = useIsMobileBreakpoint();
  // In the phone app, a report's own header has no back button, and on phones no title either.
  const isReportInApp = Device.hybrid && route.startsWith('reports/library/');
  const hasReportTitle = isReportInApp && isNarrow && !isExplorer(route);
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
      <PhoneTitle>
        {isReportInApp && (
          <BackButton isHideLabel isShowDisabled={false} fallback="reports/library" />
        )}
        {hasReportTitle ? (
          <h1 id="feature-title" className="site-phone-title">
            {title}
          </h1>
        ) : (
          <>
            <a className="site-home" href={`#${getFirstScreen()}`}>
              <Mark />
              <span className="site-home__name">{User.company?.name}</span>
            </a>
            <span className="site-page-title" aria-hidden="true">
              {title}
            </span>
          </>
        )}
      </PhoneTitle>
      <AssistantButton />
      <AskHrButton />
      {User.show_personal_experience && <HelpButton />}
      <TodoLink />
      <UserMenu />
    </>
  );
}

const Mark = () => (
  <svg className="site-home__mark" viewBox="0 0 24 24" aria-hidden="true">
    <path d="M20.942 13.021a9 9 0 1 0 -9.407 7.967" />
    <path d="M12 7v5l3 3" />
    <path d="M15 19l2 2l4 -4" />
  </svg>
);
