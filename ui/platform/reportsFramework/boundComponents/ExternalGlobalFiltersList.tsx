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
  /** Which parameters, in order. */
  config?: readonly { name: string; isDisplayHeader?: boolean }[];
  selectors?: readonly ReportSelector[];
  /** Gets all of them. */
  onChangeSelectors?: (selectors: ReportSelector[]) => void;
}

type Edited = Readonly<Record<string, ReportSelector['parameters']>>;

const NONE: readonly never[] = [];
const NOTHING: Edited = {};

const isNarrowing = (name: string, selectors: readonly ReportSelector[]) =>
  SelectorsRules.countEnabledSelectors(selectors.filter((selector) => selector.name === name)) > 0;

/** In ms, until a report runs with what somebody has typed. */
const REST = 500;

const merge = (selectors: readonly ReportSelector[], edited: Edited) =>
  selectors.map((selector) => {
    const parameters = edited[selector.name];
    return parameters ? { ...selector, parameters } : selector;
  });

/**
 * Parameters of a report that its host shows in a place of its own. There is no button to apply them: the
 * report gets them once typing rests and nothing is wrong.
 */
export function ExternalGlobalFiltersList({
  config = NONE,
  selectors = NONE,
  onChangeSelectors,
}: ExternalGlobalFiltersListProps) {
  const [edited, setEdited] = useState(NOTHING);
  const timer = useTimer();
  /** What the report had when somebody began to change it. */
  const [before, setBefore] = useState(NOTHING);
  const stale = selectors.filter(
    ({ name, parameters }) => edited[name] && !reportsNothingNew(before[name], parameters),
  );
  // Another view has come, or the report was reset, and has nothing to do with what was begun.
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
