import { Spinner } from '../../components/display/Spinner';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { SingleSelector } from '../selectors/SingleSelector';

interface ExternalGlobalFiltersListProps {
  /** Which parameters, in order. */
  config?: readonly { name: string; isDisplayHeader?: boolean }[];
  selectors?: readonly ReportSelector[];
  /** Gets all of them. */
  onChangeSelectors?: (selectors: ReportSelector[]) => void;
}

const NONE: readonly never[] = [];

/** Parameters of a report that its host shows in a place of its own. */
export function ExternalGlobalFiltersList({
  config = NONE,
  selectors = NONE,
  onChangeSelectors,
}: ExternalGlobalFiltersListProps) {
  if (!selectors.length) return <Spinner />;
  const change = (changed: string, parameters: ReportSelector['parameters']) =>
    onChangeSelectors?.(
      selectors.map((selector) =>
        selector.name === changed ? { ...selector, parameters } : selector,
      ),
    );
  return (
    <div className="l-quick-filters">
      {config.map(({ name, isDisplayHeader = true }) => (
        <div key={name} className="c-section">
          <SingleSelector
            {...{ selectors, selectorName: name, onChange: change }}
            renderTitle={isDisplayHeader ? (label) => label : undefined}
          />
        </div>
      ))}
    </div>
  );
}
