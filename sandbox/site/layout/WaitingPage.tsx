import { PageLayoutState } from '@tovu/runtime';
import { type ReactNode, useLayoutEffect } from 'react';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { pageTitleOnPhone } from '../../../ui/platform/components/pageLayout/pageTitleOnPhone';
import { withBackButtonGloballyHiddenState } from '../../../ui/platform/components/pageLayout/withBackButtonGloballyHiddenState';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { BackButtonService } from '../../../ui/platform/core/navigators/BackButtonService';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../ui/platform/core/react/hooks/modifierHooks';
import { SkeletonLines } from '../parts/Skeleton';
import { Bar, Waiting } from '../parts/Waiting';
import { WaitingCharts } from '../parts/WaitingChart';
import { WaitingList, WaitingReport } from '../parts/WaitingReport';
import { WaitingSections } from '../parts/WaitingSections';
import { WaitingTable } from '../parts/WaitingTable';
import type { PageShape } from './pageShapes';
import { pageTitle } from './place';
import '../../../ui/platform/components/pageLayout/PageLayout.css';
import '../../../ui/platform/components/pageLayout/PageLayoutContent.css';
import '../../../ui/platform/components/pageLayout/header/PageLayoutHeader.css';
import '../../../ui/platform/reportsFramework/insightsExplorer/InsightsExplorer.css';
import '../parts/Card.css';
import '../parts/Subtitle.css';
import './WaitingPage.css';

interface WaitingPageProps extends PageShape {
  /**
   * May be empty. `FramedPage` then treats the title as unknown, unless the shape sets
   * `isTitleUnknown` itself.
   */
  title: string;
}

/** The placeholder of a page whose code is still loading. It already shows the page's title, if known. */
export const WaitingPage = ({ body, ...props }: WaitingPageProps) =>
  body === 'report' || body === 'explorer' ? (
    <div className="l-page-layout">
      <div className="l-page-layout-content">
        <div className="l-page-layout-content__h-scroll-wrap">
          {body === 'report' ? <WaitingReport /> : <WaitingExplorer />}
        </div>
      </div>
    </div>
  ) : (
    <FramedPage {...props} body={body} />
  );

/** The placeholder of a report in the pivot explorer, which renders a page within the report's page. */
export const WaitingExplorer = () => (
  <FramedPage title={useObservableValue(pageTitle)} body="explorer" />
);

interface FramedPageProps extends WaitingPageProps {
  /**
   * `WaitingPage` draws reports without a frame, so this type rules them out and `BODIES` needs no
   * entry for them.
   */
  body: Exclude<PageShape['body'], 'report'>;
}

/** A placeholder with a header like that of most pages. */
function FramedPage({
  title,
  isTitleUnknown = !title,
  isAlone = false,
  subtitle,
  hasSearch,
  hasPhoto,
  body,
}: FramedPageProps) {
  // On phones, the site's header shows the title and the back button, if the title is known.
  const isInBar = useIsMobileBreakpoint() && !isTitleUnknown && body !== 'explorer';
  // `isInBar` already removes the header below, so the title has to reach the site's header before
  // the browser paints. With `useEffect`, a frame could appear with the title in neither place.
  useLayoutEffect(() => {
    if (!isInBar) return undefined;
    // The cleanup compares by reference, so this object also marks who set the title. If the next
    // page has set an equal title through an object of its own, the cleanup leaves it alone. Each
    // run of the effect therefore creates a new one.
    const own = { title, hasBackButton: true };
    pageTitleOnPhone.next(own);
    return () => {
      // Keeps the title if the next page has already set its own.
      if (pageTitleOnPhone.value === own) pageTitleOnPhone.next(undefined);
    };
  }, [isInBar, title]);
  // Hides the global header while a page that stands alone is loading. The early return also skips
  // the cleanup, so other placeholders leave the flag as they found it.
  useLayoutEffect(() => {
    if (!isAlone || !BackButtonService.isBackButtonEnabled) return undefined;
    PageLayoutState.setGlobalHeaderHidden(true);
    return () => PageLayoutState.setGlobalHeaderHidden(false);
  }, [isAlone]);
  // The capital letter matters: JSX would take a lowercase `body` for the HTML element.
  const Body = BODIES[body];
  // The header is left out if the site's header has the title, or if the title is unknown and the
  // photo block takes its place with `m-head`. For example, a `list` without a title has `isInBar`
  // false even on a phone, so it gets a header with a 240 px bar instead of the `h1`, and one 88
  // px bar beside it.
  return (
    <div
      className={classNames('l-page-layout site-waiting-page', {
        'c-insights-explorer-page': body === 'explorer',
      })}
    >
      {!isInBar && !(isTitleUnknown && hasPhoto) && (
        <div className="l-page-layout-header">
          <div className="l-page-layout-header__row">
            <WayBack />
            {isTitleUnknown ? (
              <div className="l-page-layout-header__title">
                <Bar kind="heading" width={240} />
              </div>
            ) : (
              <h1 id="feature-title" className="l-page-layout-header__title">
                {title}
              </h1>
            )}
            {ACTIONS[body] && (
              <div className="site-waiting-page__actions">
                {ACTIONS[body].map((width) => (
                  <Bar key={width} kind="button" width={width} />
                ))}
              </div>
            )}
          </div>
        </div>
      )}
      <div className="l-page-layout-content">
        <div className="l-page-layout-content__h-scroll-wrap">
          <Waiting>
            {subtitle && (
              <div className={`site-subtitle m-${subtitle}`}>
                <Bar width={320} />
              </div>
            )}
            {hasPhoto && (
              <div className={classNames('site-waiting-photo', isTitleUnknown && 'm-head')}>
                <Bar width={130} />
                <Bar width={96} />
              </div>
            )}
            {hasSearch && <Bar kind="button" width={340} />}
            <Body />
          </Waiting>
        </div>
      </div>
    </div>
  );
}

/**
 * Created once, outside `FramedPage`. Wrapping it during a render would give React a new component
 * type each time and mount the button again.
 */
const WayBack = withBackButtonGloballyHiddenState()(
  ({ isBackButtonGloballyHidden = false }: { isBackButtonGloballyHidden?: boolean }) =>
    !isBackButtonGloballyHidden && (
      <div className="l-page-layout-header__back-button">
        <BackButton isHideLabel />
      </div>
    ),
);

/** The widths of the buttons beside the title, in px. */
const ACTIONS: Partial<Record<PageShape['body'], readonly number[]>> = {
  list: [88],
  explorer: [84, 140, 36],
};

/**
 * `satisfies` makes the compiler demand an entry for each body that `FramedPage` accepts, so a new
 * kind in `PageShape` can't be forgotten here. The entries are components, so only the chosen one
 * is rendered.
 */
const BODIES = {
  // Leaves just the frame, with the subtitle, photo and search bars if the shape asks for them.
  none: () => null,
  rows: () => (
    <div className="site-narrow site-card">
      <SkeletonLines rows={3} />
    </div>
  ),
  table: () => <WaitingTable />,
  cards: () => (
    <div className="site-waiting-cards">
      {[1, 2, 3].map((card) => (
        <div key={card} className="site-card">
          <SkeletonLines lines={6} />
        </div>
      ))}
    </div>
  ),
  charts: () => <WaitingCharts hasField />,
  explorer: () => (
    <div className="site-card site-waiting-page__explorer">
      <Bar kind="button" width={154} />
      <WaitingTable columns={[3, 2, 2, 2, 2, 2]} />
    </div>
  ),
  sections: () => <WaitingSections />,
  list: () => <WaitingList />,
} satisfies Record<FramedPageProps['body'], () => ReactNode>;
