/*
 * Renders one row of the list: an input for each configured item, then a button that removes or
 * clears the row. Values and errors come from the parent, and changes go back through
 * `onDataChange` with the row's index and the input's name. The row keeps no state, and it is
 * memoized, so it skips rendering as long as its props stay the same objects.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { IconButton } from '../../buttons/IconButton';
import { CompactFontIconButtonsOn } from '../../density/Density';
import type { InputGroupHandlers, InputGroupItem, RowValues } from './inputGroupRows';
import '../texts';

interface InputGroupsListRowProps extends Pick<InputGroupHandlers, 'onDataChange'> {
  /**
   * The current position and not an identity: it shifts when an earlier row is deleted, and error
   * keys shift with it.
   */
  index: number;
  /**
   * An input whose name is missing here gets `undefined` as its value.
   */
  values: RowValues;
  configItems: readonly InputGroupItem[];
  /** The errors of the inputs, by keys such as "0_date" for the input "date" in the first row. */
  errors?: Readonly<Record<string, unknown>> | null;
  /**
   * Passed to the inputs as both `disabled` and `isDisabled`, and doubled like `isReadOnly`
   * because the inputs may know either name. Each of the two states also disables the row's
   * button.
   */
  isDisabled?: boolean;
  isReadOnly?: boolean;
  /** Whether this is the only row of inputs, which can be cleared instead of deleted. */
  isSingle: boolean;
  /**
   * Needs a stable identity, or each render of the list would render all its rows again.
   */
  onRemove: (index: number) => void;
}

/** One row of inputs, with the button that deletes or clears it. */
export const InputGroupsListRow = memo(function InputGroupsListRow({
  index,
  values,
  configItems,
  errors,
  isDisabled,
  isReadOnly,
  isSingle,
  onDataChange,
  onRemove,
}: InputGroupsListRowProps) {
  const action = localize(isSingle ? 'actions.clear' : 'core.delete');
  return (
    <div className="c-input-groups-list__grid-row">
      <div className="c-input-groups-list__row-elements" style={{ '--cells': configItems.length }}>
        {configItems.map(({ Component, name, componentProps }) => {
          // The presence of the key counts, not its value: for index 1 and the name "date", `{
          // '1_date': undefined }` marks the input as well. The check for `errors` comes first
          // because `in` throws on `null`. An `error` in `componentProps` is spread later and wins
          // over this one.
          const isWrong = Boolean(errors && `${index}_${name}` in errors);
          return (
            <div
              key={name}
              className={classNames(isWrong && 'err', 'c-input-groups-list__grid-item')}
            >
              <div className="legacy-f-do-not-use">
                <Component
                  {...(isWrong && { error: true })}
                  {...componentProps}
                  name={name}
                  value={values[name]}
                  disabled={isDisabled}
                  isDisabled={isDisabled}
                  readOnly={isReadOnly}
                  isReadOnly={isReadOnly}
                  onChange={(value: unknown) => onDataChange(value, index, name)}
                />
              </div>
            </div>
          );
        })}
      </div>
      <div className="c-input-groups-list__row-action c-input-groups-list__button-delete">
        <CompactFontIconButtonsOn>
          <IconButton
            iconName={isSingle ? 'icon-clear-field' : 'icon-delete'}
            title={action}
            ariaLabel={action}
            isDisabled={isDisabled || isReadOnly}
            onClick={() => onRemove(index)}
          />
        </CompactFontIconButtonsOn>
      </div>
    </div>
  );
});
