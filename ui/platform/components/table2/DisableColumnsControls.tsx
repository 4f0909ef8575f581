/*
 * Shows a toggle for each column, which is on while the column's key is missing from `value`. The
 * component stores nothing itself: `turn` works out the new list from the newest one and reports
 * it, and the caller passes it in again as `value`.
 */
import { useEvent } from '../../core/react/hooks/commonHooks';
import { Toggle2 } from '../selection/Toggle2';
import { useNewest } from './features/useNewest';
import './GridTable.css';

interface DisableColumnsControlsProps {
  columns: readonly { key: string; label: string }[];
  /** The keys of those that are off. */
  value?: readonly string[];
  onChange?: (value: string[]) => void;
}

/**
 * One shared array, so that a missing `value` is the same object in each rendering.
 */
const NONE: readonly string[] = [];

/** Switches the fields of whole columns off and on. */
export function DisableColumnsControls({
  columns,
  value = NONE,
  onChange,
}: DisableColumnsControlsProps) {
  const change = useNewest(value);
  const turn = useEvent((key: string, isOn: boolean) =>
    change(
      (newest) => {
        // Takes the key out in both cases, so switching it off twice can't list it twice.
        const others = newest.filter((other) => other !== key);
        return isOn ? others : [...others, key];
      },
      (next) => onChange?.([...next]),
    ),
  );
  return (
    <div className="c-base-table-layout__toggles">
      {columns.map(({ key, label }) => (
        <div key={key} className="c-base-table-layout__toggles-item">
          <Toggle2
            label={label}
            labelPos="right"
            size="small"
            checked={!value.includes(key)}
            onChange={(isOn) => turn(key, isOn)}
          />
        </div>
      ))}
    </div>
  );
}
