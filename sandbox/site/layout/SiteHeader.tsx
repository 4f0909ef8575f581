import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { IconButton } from '../../../ui/platform/components/buttons/IconButton';
import { pageTitleOnPhone } from '../../../ui/platform/components/pageLayout/pageTitleOnPhone';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { getFirstScreen } from '../../../ui/platform/core/router/routes';
import { AskHrButton } from './AskHrButton';
import { focusPage } from './keepFocus';
import { menuState, toggleMenu } from './menuState';
import { getPageTitle, place } from './place';
import { TodoLink } from './TodoLink';
import { UserMenu } from './UserMenu';
import './SiteHeader.css';
import './texts';

/**
 * The bar that stays on top of every page. Once its page has scrolled, it names that page. On a phone it
 * holds the title and the way back of pages that leave them out.
 */
export function SiteHeader() {
  const { isOpen } = useObservableValue(menuState);
  const route = useObservableValue(place);
  const page = useObservableValue(pageTitleOnPhone);
  return (
    <>
      <button type="button" className="site-skip" onClick={focusPage}>
        {localize('site.skipToPage')}
      </button>
      <IconButton
        ariaLabel={localize('site.menu')}
        ariaControls="site-menu"
        aria-expanded={isOpen}
        iconName="icon-menu"
        onClick={toggleMenu}
      />
      {page ? (
        <>
          {page.hasBackButton && (
            <BackButton
              key={route}
              isHideLabel
              isShowDisabled={false}
              fallback={page.backButtonFallback}
            />
          )}
          <h1 id="feature-title" className="site-phone-title">
            {page.title}
          </h1>
        </>
      ) : (
        <>
          <a className="site-home" href={`#${getFirstScreen()}`}>
            <Mark />
            <span className="site-home__name">{User.company?.name}</span>
          </a>
          <span className="site-page-title" aria-hidden="true">
            {getPageTitle()}
          </span>
        </>
      )}
      <AskHrButton />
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
