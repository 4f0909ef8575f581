import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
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

/** The shape of a report that is a page: its head, which may know its name already, and its rows. */
export function WaitingReport() {
  const title = useObservableValue(pageTitle);
  const isNarrow = isMobileLayout();
  const renderBars = (widths: readonly number[], kind: 'button' | 'pill' = 'button') =>
    widths.map((width) => <Bar key={width} kind={kind} width={width} />);
  return (
    <Waiting>
      <div className={`c-report-header-layout ${isNarrow ? 'm-size-xs' : 'm-size-l'}`}>
        <div className="c-report-header-layout__title-area">
          <BackButton isHideLabel buttonClasses="c-report-back-button" />
          {title ? <h1 className="c-report-title">{title}</h1> : <Bar kind="heading" width={160} />}
        </div>
        {!isNarrow && renderBars(BUTTONS)}
        {!isNarrow && <div className="site-waiting-report__actions">{renderBars(ACTIONS)}</div>}
        <div className="c-report-header-layout__pills-area">{renderBars(PILLS, 'pill')}</div>
      </div>
      <WaitingTable columns={isNarrow ? [1, 1] : [2, 3, 1, 1, 2, 2, 3, 3, 1, 1]} />
    </Waiting>
  );
}
