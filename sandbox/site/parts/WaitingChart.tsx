import { Bar } from './Waiting';
import './WaitingChart.css';

/** The widths of the bars in a chart's placeholder. */
const BARS = ['92%', '84%', '78%', '64%', '46%', '38%'];

/** The placeholder of a chart in its card, for use within `Waiting`. Its title may be known already. */
export const WaitingChart = ({ title }: { title?: string }) => (
  <div className="site-waiting-chart">
    <div className="site-waiting-chart__title">{title ?? <Bar kind="heading" width={160} />}</div>
    <div className="site-waiting-chart__bars">
      {BARS.map((width) => (
        <Bar key={width} width={width} />
      ))}
    </div>
  </div>
);

/** The placeholder of a page's large charts, and of the field above them. */
export const WaitingCharts = ({ hasField = false }) => (
  <div className="site-waiting-charts">
    {hasField && <WaitingField />}
    {[1, 2, 3, 4].map((place) => (
      <div key={place} className="site-waiting-charts__card">
        <WaitingChart />
      </div>
    ))}
  </div>
);

/** The placeholder of a field with its label. */
export const WaitingField = () => (
  <div className="site-waiting-field">
    <Bar width={44} />
    <Bar kind="button" />
  </div>
);
