/*
 * Shows a checkbox for each day of the week and reports the whole new selection on each press. The
 * selection belongs to the caller: `toggle` works out the next list from the `days` prop, sorts it
 * and passes it on, and the boxes change when new `days` come in. The label and the group are
 * linked by a generated id.
 */
import { memo, useId, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { joinClassNames } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { hasNewLook } from '../../core/user/companyLook';
import { modifiersToClassNames, useNewBrandingModifiers } from '../theming/themeModifiers';
import { getWeekDays, sortSelectedWeekDays } from './weekDays';
import './Week.css';

interface WeekProps {
  /** The selected days, such as "MONDAY". */
  days?: readonly string[] | null;
  disabled?: boolean;
  label?: string;
  className?: string;
  error?: boolean;
  /** Called with the selected days in the order of the user's week. */
  onWeekDayChange?: (days: string[]) => void;
}

const NONE: readonly string[] = [];

function WeekView({
  days: given,
  disabled = false,
  label,
  className,
  error,
  onWeekDayChange,
}: WeekProps) {
  // Null and undefined both mean that no day is selected, so the code below can rely on an array.
  const days = given ?? NONE;
  // The function itself is passed, so it runs for the first render only. A mounted component keeps
  // its order of days even if the user's settings change.
  const [weekDays] = useState(getWeekDays);
  const labelId = useId();
  const switches = useNewBrandingModifiers();
  // Removes the day if it is selected, else adds it; an unchanged length shows that it wasn't
  // there. With ["SUNDAY"], a press on Monday leaves one entry, so the list becomes ["SUNDAY",
  // "MONDAY"] and is then sorted. With ["TUESDAY"], a press on Tuesday gives an empty list. The
  // `days` array itself isn't changed, as it belongs to the caller.
  const toggle = (idLong: string) => {
    const others = days.filter((day) => day !== idLong);
    const selectedWeekDays = others.length < days.length ? others : [...days, idLong];
    onWeekDayChange?.(sortSelectedWeekDays({ selectedWeekDays }));
  };

  return (
    // biome-ignore lint/a11y/useSemanticElements: browsers place the label of a fieldset differently.
    <div
      role="group"
      aria-labelledby={label ? labelId : undefined}
      className={joinClassNames(
        useVisualRefreshModifier(),
        'c-week',
        useBackgroundModifiers(),
        modifiersToClassNames(switches),
        { disabled, 'm-colored-buttons': switches.COLORED_BUTTONS },
        className,
        { 'm-error': error },
      )}
    >
      {label && <WeekLabel id={labelId} label={label} />}
      <ul className="c-week__days">
        {weekDays.map(({ id, idLong, label: name }) => {
          const isChecked = days.includes(idLong);
          return (
            <li key={id} className={classNames('c-week__day', isChecked && 'm-checked')}>
              <label data-test="label">
                <input
                  type="checkbox"
                  data-test="input"
                  aria-label={name}
                  title={name}
                  checked={isChecked}
                  disabled={disabled}
                  onChange={() => toggle(idLong)}
                />
                <span title={name}>{name.charAt(0).toUpperCase()}</span>
              </label>
            </li>
          );
        })}
      </ul>
    </div>
  );
}
WeekView.displayName = 'Week';

/**
 * Both looks must put `id` on the element with the text, because `aria-labelledby` of the group
 * points to it.
 */
const WeekLabel = ({ id, label }: { id: string; label: string }) =>
  hasNewLook() ? (
    <span id={id} className="c-week__label" title={label}>
      {label}
    </span>
  ) : (
    <span className="legacy-f-do-not-use node">
      <span id={id} className="label" title={label}>
        {label}
      </span>
    </span>
  );

/** Lets the user select days of the week, which are shown by their initials. */
export const Week = memo(WeekView);
