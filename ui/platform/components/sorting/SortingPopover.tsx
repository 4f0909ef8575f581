/*
 * Turns each sort option into two checkboxes, one for each direction. It keeps no choice of its
 * own: a click passes a key and a direction up through `onSortingChange`, and the check mark moves
 * when the parent passes the new `sorting` back down. Choosing an option doesn't close the popover
 * by itself, as `onCloseClick` is called just by the close button.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useRef } from 'react';
import { withColon } from '../../core/text/punctuation';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../icons/Icon';
import { List } from '../layout/List';
import { CheckBox } from '../selection/CheckBox';
import { DirectionSign } from './DirectionSign';
import { type Sorting, SortingOption } from './SortingOption';
import './Sorting.css';
import './texts';

interface SortingProps {
  sorting: Sorting;
  /**
   * Gets a complete new object with both key and direction, never a partial change.
   */
  onSortingChange: (sorting: Sorting) => void;
}

interface SortingPopoverProps extends SortingProps {
  /**
   * The keys of the options must differ, since `sortingKey` serves as the React key and decides
   * which checkbox is checked.
   */
  sortingsSettings: readonly SortingOption[];
  onCloseClick: () => void;
}

/** Lists all options for sorting a list, each in both directions. */
export function SortingPopover({
  sortingsSettings,
  sorting,
  onSortingChange,
  onCloseClick,
}: SortingPopoverProps) {
  const closeButton = useRef<HTMLButtonElement>(null);
  // The empty dependency list moves the focus once, when the popover appears. A later choice
  // renders it again without taking the focus away from the checkbox.
  useEffect(() => closeButton.current?.focus(), []);
  return (
    <div id="sortingPopover" className="sorting-box" data-focus-loop>
      <div className="action-head">
        <div className="box-title">
          <Icon icon="icon-sorting" />
          <span className="title">{withColon(localize('core.sortBy'))}</span>
          <span className="info">
            <Icon icon={sorting.direction ? 'icon-ascending' : 'icon-descending'} />
          </span>
        </div>
        <div className="controls">
          <IconButton
            buttonRef={closeButton}
            iconName="icon-waived"
            ariaLabel={localize('core.close')}
            onClick={onCloseClick}
          />
        </div>
      </div>
      <div className="action-wrap">
        <div className="action-body">
          <List listClass="content-side">
            {sortingsSettings.map((setting) => (
              <SortingSwitcher
                key={setting.sortingKey}
                setting={setting}
                sorting={sorting}
                onSortingChange={onSortingChange}
              />
            ))}
          </List>
        </div>
      </div>
    </div>
  );
}

/**
 * These are the booleans true and false, so they can be compared with `sorting.direction`
 * directly.
 */
const { ASCENDING, DESCENDING } = SortingOption.Direction;

/**
 * Key and direction must both match for a check mark. With `{ key: 'hours', direction: false }`,
 * the descending box of "hours" is checked, and its ascending box and those of other keys are not.
 * A click on the checked box reports the same sorting again, so there is no way to choose no
 * sorting here.
 */
const SortingSwitcher = ({
  setting,
  sorting,
  onSortingChange,
}: SortingProps & { setting: SortingOption }) => (
  <div className="data-area">
    <ul className="options-list">
      {[ASCENDING, DESCENDING].map((direction) => (
        <DirectionSelector
          key={String(direction)}
          setting={setting}
          direction={direction}
          checked={setting.sortingKey === sorting.key && direction === sorting.direction}
          onChange={() => onSortingChange({ key: setting.sortingKey, direction })}
        />
      ))}
    </ul>
  </div>
);

interface DirectionSelectorProps {
  setting: SortingOption;
  direction: boolean;
  checked: boolean;
  onChange: () => void;
}

/**
 * The visible label is short, a title followed by a sign. The tip spells out the direction in
 * words, because letters or an arrow say little to a screen reader.
 */
function DirectionSelector({ setting, direction, checked, onChange }: DirectionSelectorProps) {
  const { title } = setting;
  const order = localize(direction ? 'core.ascending' : 'core.descending');
  return (
    <Checkbox
      label={`${title}, `}
      titleSign={<DirectionSign setting={setting} direction={direction} />}
      tip={localize('core.sortByInOrder', [title, order])}
      checked={checked}
      onChange={onChange}
    />
  );
}

interface CheckboxProps {
  label: ReactNode;
  /** The sign for the sort direction, which is shown after the label. */
  titleSign?: ReactNode;
  /** The tooltip and accessible name, which describe the sort option in full. */
  tip?: string;
  checked?: boolean;
  onChange?: () => void;
}

/** A sort option, shown as a checkbox. */
const Checkbox = ({ label, titleSign, tip, checked, onChange }: CheckboxProps) => (
  <li title={tip}>
    <CheckBox
      ariaLabel={tip}
      checked={checked}
      onChange={onChange}
      label={
        <>
          {label}
          {titleSign}
        </>
      }
    />
  </li>
);
