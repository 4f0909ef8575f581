/*
 * Picks one parameter from a report's list and renders its editor, with an optional title and
 * wrapper around it. The parameter must pass the same visibility and sorting rules as in the
 * filters panel, so a hidden one counts as missing. In that case nothing is rendered and an error
 * is logged.
 */
import { type ReactElement, type ReactNode, useEffect, useId, useMemo } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { SelectorEditor } from './editors/SelectorEditor';
import type { EditedParameters } from './SelectorProps';
import { SelectorsRules } from './SelectorsRules';
import { getSelectorComponent } from './selectorComponents';

interface SingleSelectorProps {
  /**
   * The whole list, since other parameters can decide whether this one is shown.
   */
  selectors: readonly ReportSelector[];
  selectorName: string;
  /** Takes the parameter field's name and all its values after the user has changed any of them. */
  onChange: (name: string, parameters: EditedParameters) => void;
  renderTitle?: (label?: string) => ReactNode;
  renderBody?: (editor: ReactElement) => ReactNode;
}

/** A single parameter field of a report, found by its name. Pages can show it anywhere. */
export function SingleSelector({
  selectors,
  selectorName,
  onChange,
  renderTitle,
  renderBody = (editor) => editor,
}: SingleSelectorProps) {
  const titleId = useId();
  // `SelectorEditor` is memoized and needs the same function on each render.
  const change = useEvent(onChange);
  const selector = useMemo(() => {
    const shown = SelectorsRules.getSortedVisibleSelectors(selectors);
    // If several parameters share the name, the last in sorted order wins.
    const found = shown.findLast(({ name }) => name === selectorName);
    return found && getSelectorComponent(found) ? found : undefined;
  }, [selectors, selectorName]);

  // As a boolean, it doesn't repeat the error when a new list still lacks the parameter.
  const isMissing = !selector;
  useEffect(() => {
    if (!isMissing) return;
    console.error(
      `Unknown selector or component for this selector is not implemented! Selector Name = ${selectorName}`,
    );
  }, [isMissing, selectorName]);
  if (!selector) return null;
  return (
    <>
      {renderTitle && (
        <h3 id={titleId} className="c-section__title">
          {renderTitle(selector.label)}
        </h3>
      )}
      <div className="l-quick-filters-content">
        {renderBody(
          <SelectorEditor
            selector={selector}
            labelledBy={renderTitle && titleId}
            onChange={change}
          />,
        )}
      </div>
    </>
  );
}
