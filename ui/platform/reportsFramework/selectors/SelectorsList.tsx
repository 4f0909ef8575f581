/*
 * Renders a report's visible parameter fields in sorted order, each with a title and an editor.
 * The values belong to the caller: edits go up through `onChange` and return as new `selectors`.
 * Some fields depend on others, so whether one is hidden or disabled is decided with the whole
 * list of visible fields at hand.
 */
import { useId } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { SelectorEditor } from './editors/SelectorEditor';
import {
  getEeoClassificationDependency,
  useEeoClassificationSync,
} from './kinds/places/eeoClassification';
import type { EditedParameters } from './SelectorProps';
import { isSelectorDisabled, SelectorsRules } from './SelectorsRules';
import { getSelectorComponent } from './selectorComponents';

interface SelectorsListProps {
  selectors: readonly ReportSelector[];
  /** Takes a parameter field's name and all its values after the user has changed any of them. */
  onChange: (name: string, parameters: EditedParameters) => void;
}

/** All visible parameter fields of a report, such as for a period or for employees. */
export function SelectorsList({ selectors, onChange }: SelectorsListProps) {
  const listId = useId();
  const change = useEvent(onChange);
  const shown = SelectorsRules.getSortedVisibleSelectors(selectors);
  useEeoClassificationSync(shown, change);
  return (
    <ul className="report-filter-selectors width100">
      {shown.map((selector) => {
        const { shouldHide, shouldDisable } = getEeoClassificationDependency(selector, shown);
        // A field skipped here is still in `shown`, so the rules for the other fields continue to
        // see it.
        if (shouldHide || !getSelectorComponent(selector)) return null;
        const key = `${selector.type}_${selector.name}`;
        // The prefix from `useId` keeps ids distinct if two lists on a page contain the same
        // field.
        const titleId = `${listId}${key}`;
        return (
          <li key={key} className="legacy-f-do-not-use">
            <div id={titleId} className="title">
              {selector.label}
            </div>
            <SelectorEditor
              selector={selector}
              isDisabled={shouldDisable || isSelectorDisabled(selector, shown)}
              labelledBy={titleId}
              onChange={change}
            />
          </li>
        );
      })}
    </ul>
  );
}
