import type { ReactNode } from 'react';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { classNames, isMobile } from '../../../ui/platform/core/dom/domUtils';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { Device } from '../../../ui/platform/core/shell/Device';
import { isMobileLayout } from '../../../ui/platform/core/shell/isMobileLayout';
import { pageTitle } from '../layout/place';
import { Bar, Waiting } from './Waiting';
import { WaitingTable } from './WaitingTable';
import '../../../ui/platform/reportsFramework/header/ReportHeaderLayout.css';
import './WaitingReport.css';

const [BUTTONS, PILLS, ACTIONS] = [
  [200, 136, 48],
  [304, 180, 192],
  [72, 36, 36],
];
/** The widths of the placeholder's bars on phones, in px. There, fields and filters share one line. */
const NARROW = { buttons: [60, 108], pills: [176] };
/** In px. In narrower windows, the header of a report has its layout for phones. */
const WIDE = 672;
const isNarrowWindow = () => window.innerWidth < WIDE;
/** In the phone app, the site's header shows the title of a report. */
const isTitleInHeader = () => Device.hybrid && isMobile();

const renderBars = (widths: readonly number[], kind: 'button' | 'pill' = 'button') =>
  widths.map((width) => <Bar key={width} kind={kind} width={width} />);

interface ReportPageHeadProps {
  /** Shown instead of the title until the title is known. */
  placeholder?: ReactNode;
  children?: ReactNode;
}

/** The header of a report's page while the report loads: the back button and the title. */
export function ReportPageHead({ placeholder, children }: ReportPageHeadProps) {
  const title = useObservableValue(pageTitle);
  return (
    <div className={`c-report-header-layout ${isNarrowWindow() ? 'm-size-xs' : 'm-size-l'}`}>
      {!isTitleInHeader() && (
        <div className="c-report-header-layout__title-area">
          {!Device.hybrid && <BackButton isHideLabel buttonClasses="c-report-back-button" />}
          {title ? <h1 className="c-report-title">{title}</h1> : placeholder}
        </div>
      )}
      {children}
    </div>
  );
}

/** The placeholder of a report that is a page of its own. Its title may be known already. */
export function WaitingReport() {
  const isNarrow = isNarrowWindow();
  const isPhoneTable = isMobileLayout() || isMobile();
  const getColumns = () => {
    if (isNarrow) return isPhoneTable ? [2, 3, 1] : [1, 1];
    return isPhoneTable ? [1, 1, 1, 1] : [2, 3, 1, 1, 2, 2, 3, 3, 1, 1];
  };
  return (
    <Waiting className={classNames('site-waiting-report', { 'm-phone-table': isPhoneTable })}>
      <ReportPageHead placeholder={<Bar kind="heading" width={160} />}>
        {isNarrow ? (
          <>
            {!isTitleInHeader() && <WaitingIcons count={3} />}
            <div className="c-report-header-layout__main-area">
              {renderBars(NARROW.buttons)}
              {renderBars(NARROW.pills, 'pill')}
            </div>
            {isTitleInHeader() && <WaitingIcons count={2} />}
          </>
        ) : (
          <>
            {renderBars(BUTTONS)}
            <div className="site-waiting-report__actions">{renderBars(ACTIONS)}</div>
            <div className="c-report-header-layout__pills-area">{renderBars(PILLS, 'pill')}</div>
          </>
        )}
      </ReportPageHead>
      <WaitingTable columns={getColumns()} isReport />
    </Waiting>
  );
}

const WaitingIcons = ({ count }: { count: number }) => (
  <div className="c-report-header-layout__main-area-extra site-waiting-report__icons">
    {Array.from({ length: count }, (_, place) => (
      <Bar key={place} />
    ))}
  </div>
);

/** The placeholder of a report on a page with its own header, for use within `Waiting`. */
export function WaitingList() {
  const isNarrow = isNarrowWindow();
  return (
    <div className={isMobileLayout() || isMobile() ? 'm-phone-table' : undefined}>
      <div className="c-report-header-layout">
        {renderBars(isNarrow ? NARROW.buttons : BUTTONS)}
        {renderBars([isNarrow ? 96 : 158], 'pill')}
        <div className="site-waiting-report__actions">{renderBars(isNarrow ? [36] : ACTIONS)}</div>
      </div>
      <WaitingTable columns={isNarrow ? [3, 2, 1] : [4, 2, 2, 1, 2, 2]} isReport />
    </div>
  );
}
