/*
 * Draws one level of a sort: the column, the direction and a button that deletes the level. It
 * keeps no state and passes each edit up as a whole new `SortLevel`. The combo box works with
 * option names, so `getOptionName` turns the level's name and index into one, and `toSortItem`
 * turns a chosen option back into a level.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { SimpleComboBox } from '../../../components/comboBoxes/SimpleComboBox';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import { getLevelLabel, Level } from '../levels/Level';
import { getOptionName, type SortLevel, type SortOption, toSortItem } from './sortLevels';
import './texts';

interface SortLevelContentProps {
  /** The index of the sort level, from 0. */
  level: number;
  /**
   * May be `{}`, which shows as an empty field with ascending order.
   */
  sorting: SortLevel;
  columns: readonly SortOption[];
  isDeletable: boolean;
  onChange: (sorting: SortLevel) => void;
  onDelete: () => void;
}

export function SortLevelContent({
  level,
  sorting,
  columns,
  isDeletable,
  onChange,
  onDelete,
}: SortLevelContentProps) {
  // Levels count from 0 but are shown from 1, so level 0 gets "Delete sorting level 1".
  const deleteLabel = localize('reports.deleteLevelNSorting', [level + 1]);
  // A newly chosen column starts in ascending order, even if the level was descending before,
  // because `toSortItem` sets `isDescending` to `false`. A value that is neither empty nor the
  // name of an option changes nothing.
  const choose = (chosen: unknown) => {
    const column = columns.find(({ name }) => name === chosen);
    if (column) onChange(toSortItem(column));
    // If the user empties the field, the level no longer sorts.
    else if (!chosen) onChange({ isDescending: sorting.isDescending });
  };
  // The radio buttons take the level's index as their name, which keeps the groups of different
  // levels apart.
  return (
    <Level
      level={level}
      actions={
        <IconButton
          iconName="icon-delete"
          ariaLabel={deleteLabel}
          title={deleteLabel}
          isDisabled={!isDeletable}
          onClick={onDelete}
        />
      }
      details={
        <RadioButtonGroup
          isHorizontalAlignment
          isLeftAlignment
          label={localize('reports.sortDirection')}
          name={String(level)}
          value={Boolean(sorting.isDescending)}
          onChange={(isDescending) => onChange({ ...sorting, isDescending: isDescending === true })}
        >
          <RadioButtonGroup.RadioButton
            value={false}
            label={localize('reports.sortAsc')}
            iconClasses="icon-ascending"
          />
          <RadioButtonGroup.RadioButton
            value={true}
            label={localize('reports.sortDesc')}
            iconClasses="icon-descending"
          />
        </RadioButtonGroup>
      }
    >
      <SimpleComboBox
        isHighlight
        name="column"
        label={getLevelLabel(level)}
        placeholder={localize('reports.sortAndGroupChooseColumnPlaceholder')}
        labelFieldName="label"
        valueFieldName="name"
        options={columns}
        value={getOptionName(sorting)}
        isDisabled={columns.length === 0}
        onChange={choose}
      />
    </Level>
  );
}
