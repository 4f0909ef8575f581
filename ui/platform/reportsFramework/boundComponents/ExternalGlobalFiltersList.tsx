import { useState } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useTimer } from '../../core/react/hooks/useTimer';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { reportsNothingNew } from '../selectors/reportsNothingNew';
import { SelectorsRules } from '../selectors/SelectorsRules';
import { SingleSelector } from '../selectors/SingleSelector';
import './ExternalGlobalFiltersList.css';

interface ExternalGlobalFiltersListProps {
  /** The parameters of the report to show, such as its period, in this order. */
  config?: readonly { name: string; isDisplayHeader?: boolean }[];
  selectors?: readonly ReportSelector[];
  /** Called with all parameters of the report, not only with those that the user has changed. */
  onChangeSelectors?: (selectors: ReportSelector[]) => void;
}

type Edited = Readonly<Record<string, ReportSelector['parameters']>>;

const NONE: readonly never[] = [];
const NOTHING: Edited = {};

const isNarrowing = (name: string, selectors: readonly ReportSelector[]) =>
  SelectorsRules.countEnabledSelectors(selectors.filter((selector) => selector.name === name)) > 0;

/** For how long the user has to stop typing before the report runs, in ms. */
const REST = 500;

const merge = (selectors: readonly ReportSelector[], edited: Edited) =>
  selectors.map((selector) => {
    const parameters = edited[selector.name];
    return parameters ? { ...selector, parameters } : selector;
  });

/**
 * Parameter fields of a report, such as its period, which the page shows outside the report. There is no
 * button to apply changes: they apply when the user stops typing, if all values are valid.
 */
export function ExternalGlobalFiltersList({
  config = NONE,
  selectors = NONE,
  onChangeSelectors,
}: ExternalGlobalFiltersListProps) {
  const [edited, setEdited] = useState(NOTHING);
  const timer = useTimer();
  /** The parameters' values in the report when the user began to change them, by parameter name. */
  const [before, setBefore] = useState(NOTHING);
  const stale = selectors.filter(
    ({ name, parameters }) => edited[name] && !reportsNothingNew(before[name], parameters),
  );
  // Drops the user's changes of parameters that a reset or another view of the report has replaced.
  if (stale.length) {
    const names = new Set(stale.map(({ name }) => name));
    setEdited(Object.fromEntries(Object.entries(edited).filter(([name]) => !names.has(name))));
  }

  const handOver = useEvent(() => {
    const changed = selectors.filter(
      ({ name, parameters }) => edited[name] && !reportsNothingNew(parameters, edited[name]),
    );
    if (changed.some(({ name }) => edited[name]?.hasErrors)) return;
    setEdited(NOTHING);
    if (changed.length) onChangeSelectors?.(merge(selectors, edited));
  });
  const change = (name: string, parameters: ReportSelector['parameters']) => {
    const known = selectors.find((selector) => selector.name === name)?.parameters ?? {};
    setBefore((current) => ({ ...current, [name]: known }));
    setEdited((current) => ({ ...current, [name]: parameters }));
    timer.start(handOver, REST);
  };

  if (!selectors.length) return <Spinner />;
  const shown = merge(selectors, edited);
  return (
    <div className="l-quick-filters">
      {config.map(({ name, isDisplayHeader = true }) => (
        <div
          key={name}
          className={classNames('c-section', { 'm-narrowing': isNarrowing(name, shown) })}
        >
          <SingleSelector
            selectors={shown}
            selectorName={name}
            onChange={change}
            renderTitle={isDisplayHeader ? (label) => label : undefined}
          />
        </div>
      ))}
    </div>
  );
}
