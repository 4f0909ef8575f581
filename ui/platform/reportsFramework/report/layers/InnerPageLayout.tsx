/*
 * Frames a report with the buttons that its page supplies. `InnerPageLayout` turns the button
 * lists into elements and hands them, with the remaining props, to one of two frames: one for a
 * report that fills its page, one for an embedded report. The frame arranges the buttons and calls
 * `children` as a function with the display options that suit its layout, so the report is
 * rendered inside it. The compact frame also follows the measured width through `resizeObserver`.
 */
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { CollapsibleButtonsGroup } from '../../../components/buttonRows/CollapsibleButtonsGroup';
import { FullScreenButton } from '../../../components/buttons/FullScreenButton';
import { PageLayout } from '../../../components/pageLayout/PageLayout';
import { classNames } from '../../../core/dom/domUtils';
import { FullscreenService } from '../../../core/dom/FullscreenService';
import type { ReportContext } from '../../api/ReportContext';
import type { ReportResizeObserver } from '../../api/ReportResizeObserver';
import type { ReportPlace } from '../parts/reportParts';
import type { ReportLook } from '../ReportProps';
import type { PageHeaderButton, PageHeaderButtonLists } from './pageHeaderButtons';
import './InnerPageLayout.css';

export interface InnerPageLayoutProps extends ReportPlace {
  pageHeaderButtons?: PageHeaderButtonLists;
  isEmbeddedReport?: boolean;
  reportTitle?: string;
  isPageHeaderVisible?: boolean;
  resizeObserver?: ReportResizeObserver;
  reportContext: ReportContext;
  externalContextData?: unknown;
  hasSelectedRows?: boolean;
  isSecondaryButtons?: boolean;
}

interface Children {
  /** Renders the report. `place` contains the options that the layout sets. */
  children: (place: ReportLook) => ReactNode;
}

/** The layout around a report, with the page's buttons. Without `pageHeaderButtons`, there is none. */
export function InnerPageLayout({ children, ...props }: InnerPageLayoutProps & Children) {
  const { pageHeaderButtons: lists, isEmbeddedReport } = props;
  // The report still renders here, but with an empty `place`, so none of the options that a frame
  // would set reach it.
  if (!lists) return children({});
  // Both frames accept the same props. They are different component types, though, so a change of
  // `isEmbeddedReport` makes React unmount the report inside and mount it anew, with its state
  // lost.
  const Frame = isEmbeddedReport ? ReportPageLayoutCompact : ReportPageLayout;
  return (
    <Frame
      {...props}
      buttons={lists.buttons.map((button) => renderButton(button, props))}
      iconButtons={lists.iconButtons.map((button) => renderButton(button, props))}
      collapsedButtons={renderMenu(lists.collapsedButtons, props)}
    >
      {children}
    </Frame>
  );
}

interface FrameProps extends InnerPageLayoutProps, Children {
  buttons: ReactElement[];
  iconButtons: ReactElement[];
  collapsedButtons: ReactNode[];
}

/**
 * The id serves as the React key, which needs unique ids within a list; `buildPageHeaderButtons`
 * refuses duplicates.
 */
const renderButton = (
  { id, component: Button, metadata, trackingId }: PageHeaderButton,
  { reportContext, externalContextData, hasSelectedRows, isSecondaryButtons }: InnerPageLayoutProps,
) => (
  <Button
    key={id}
    reportContext={reportContext}
    externalContextData={externalContextData}
    hasSelectedRows={hasSelectedRows}
    metadata={metadata}
    trackingId={trackingId}
    isSecondaryButton={isSecondaryButtons}
  />
);

/** Renders the buttons in the menu. A group takes the position of its first button. */
function renderMenu(buttons: readonly PageHeaderButton[], props: InnerPageLayoutProps) {
  const groupIds = new Set<string>();
  // For a, b (group g), c, d (group g), the menu becomes a, the group with b and d, then c.
  return buttons.flatMap((button) => {
    const { group } = button;
    if (!group) return renderButton(button, props);
    // A group without an id can't collect its members, so its button is dropped with a warning
    // while the rest of the menu still renders.
    if (!group.id) {
      console.warn('Action group is not valid', group);
      return [];
    }
    if (groupIds.has(group.id)) return [];
    groupIds.add(group.id);
    // Searches the whole list, so members needn't be adjacent. The title comes from the first
    // member, and titles of later ones are ignored.
    const members = buttons.filter((other) => other.group?.id === group.id);
    return (
      <PageLayout.PageLayoutActionsGroup key={`group ${group.id}`} title={group.title}>
        {members.map((member) => renderButton(member, props))}
      </PageLayout.PageLayoutActionsGroup>
    );
  });
}

const { Header, Content, Footer } = PageLayout;

/** The layout of a report that fills its page. */
function ReportPageLayout({
  buttons,
  iconButtons,
  collapsedButtons,
  children,
  ...props
}: FrameProps) {
  const { reportTitle = '', isPageHeaderVisible = true, isChartFullScreen, className } = props;
  const hasFullScreen = FullscreenService.isFullScreenSupported();
  // The footer's condition counts `iconButtons` and not this list, so a full-screen button on its
  // own doesn't bring up a footer.
  const icons = [
    ...(hasFullScreen ? [<FullScreenButton key="full-screen" />] : []),
    ...iconButtons,
  ];
  const actions = { icons, buttons, collapsedChildren: collapsedButtons };
  return (
    <PageLayout
      isDisplayContentOnly={isChartFullScreen || !isPageHeaderVisible}
      isSmallTopPaddingUnder3rdLevelNav
      className={className}
    >
      <Header title={reportTitle}>
        <Header.HeaderActions {...actions} />
      </Header>
      <Content>
        {children({
          innerPageLayoutType: 'PAGE',
          isShowFullScreenButton: false,
          isShowReportTitle: false,
        })}
      </Content>
      {/* On phones, the header shows no actions, so they stand in the footer. The page fills the screen there
          anyway, so the full-screen button would only take space from the others. */}
      {buttons.length + collapsedButtons.length + iconButtons.length > 0 && (
        <Footer>
          <Footer.FooterActions {...actions} icons={iconButtons} />
        </Footer>
      )}
    </PageLayout>
  );
}

/** The width in px below which the layout around an embedded report is tiny. */
const TINY = 640;

/** The layout of an embedded report. */
function ReportPageLayoutCompact({ buttons, collapsedButtons, children, ...props }: FrameProps) {
  const { resizeObserver, isContentScrollingEnabled, className, iconButtons } = props;
  // Starting at 0 means tiny mode applies until a width of at least 640 is reported, and stays on
  // when there is no observer.
  const [width, setWidth] = useState(0);
  // The effect returns what `subscribe` returns, so React ends the subscription on unmount or when
  // the observer changes.
  useEffect(
    () =>
      resizeObserver?.subscribe({
        // The default covers the immediate call, which passes undefined when nothing has been
        // measured yet.
        callback: (measured = 0) => setWidth(measured),
        debounceMs: 300,
        isInvokeImmediately: true,
      }),
    [resizeObserver],
  );
  // Icon buttons don't count here, as this header holds only the others. They do count for the
  // indent option passed to the report.
  const hasActions = buttons.length + collapsedButtons.length > 0;
  return (
    <div
      className={classNames('l-report-layout-compact', className, {
        'm-absolute-pos': isContentScrollingEnabled,
        'm-tiny-mode': width < TINY,
      })}
    >
      {hasActions && (
        <div className="l-report-layout-compact__header">
          <div className="l-report-layout-compact-actions">
            <CollapsibleButtonsGroup collapsedChildren={collapsedButtons}>
              {buttons}
            </CollapsibleButtonsGroup>
          </div>
        </div>
      )}
      <div
        className={classNames('l-report-layout-compact__content', { 'm-top-indent': hasActions })}
      >
        {children({
          innerPageLayoutType: 'EMBEDDED_REPORT',
          hasCompactLayoutContentTopIndent: hasActions || iconButtons.length > 0,
        })}
      </div>
    </div>
  );
}
