/*
 * Draws the side panel in which a user picks a column for each group level. It keeps no levels of
 * its own: each field reports its choice with its index, and the parent passes back new levels.
 * The values of all levels are read once per render and decide which options a field offers and
 * whether another level can be added.
 */
import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { SimpleComboBox } from '../../../components/comboBoxes/SimpleComboBox';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../../components/popups/SidePanel';
import {
  SidePanelBody,
  SidePanelFooter,
  SidePanelHeader,
} from '../../../components/popups/SidePanelParts';
import type { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { getLevelLabel, Level } from '../levels/Level';
import { type GroupLevel, type GroupOption, getLevelValue } from './groupLevels';
import './texts';

interface GroupSettingsPopupContentProps {
  /**
   * All columns to choose from, including those already in use. Each field gets its own subset.
   */
  columnOptions: readonly GroupOption[];
  /**
   * The `key` of a level has to stay the same while the level exists, so that deleting an earlier
   * one doesn't move a field's inner state to its neighbour.
   */
  levels: readonly GroupLevel[];
  /**
   * Shared by the header, the reasons and the buttons, so that closing and applying go through the
   * same popup state.
   */
  popup: ReturnType<typeof useEditedPopup>;
  onApply: () => void;
  /**
   * An empty `value` means that the level's column was cleared.
   */
  onGroupSelected: (value: string, index: number) => void;
  onGroupAdded: () => void;
  onGroupDeleted: (index: number) => void;
  onUngroupAll: () => void;
}

export function GroupSettingsPopupContent({
  columnOptions,
  levels,
  popup,
  ...on
}: GroupSettingsPopupContentProps) {
  const ungroupButton = useRef<HTMLButtonElement>(null);
  // Matches `levels` by index, with an empty text for a level without a column.
  const values = levels.map(getLevelValue);
  // The focus target is outside the list of levels and is drawn whatever they are, so it also
  // exists after the last level was deleted.
  const remove = (index: number) => {
    on.onGroupDeleted(index);
    // Focuses the "ungroup all" button, since the clicked one was removed with its group level.
    ungroupButton.current?.focus();
  };
  // A field offers its own column and those that no level uses: with options A, B and C and values
  // A and B, the first offers A and C, the second B and C. The button for adding is hidden while
  // the last level is empty, and disabled once all options are used. A single empty level can't be
  // deleted, as that would only bring another empty one.
  return (
    <SidePanel ariaTitle={localize('reports.group')}>
      <SidePanelHeader title={localize('reports.group')} onClose={popup.askToClose} />
      <SidePanelBody>
        <div className="c-group-settings">
          <EditedPopupReasons popup={popup} />
          <div className="c-flex m-right-top mb-2">
            <IconButton
              buttonRef={ungroupButton}
              trackingId="8a37cc51-0387-4eb0-9314-8028d25c58c7"
              onClick={on.onUngroupAll}
            >
              {localize('reports.ungroupAll')}
            </IconButton>
          </div>
          {levels.map((level, index) => (
            <GroupLevelField
              key={level.key}
              level={level}
              index={index}
              options={columnOptions.filter(
                ({ value }) => value === values[index] || !values.includes(value),
              )}
              isDeletable={levels.length > 1 || level.names.length > 0}
              onSelect={(value) => on.onGroupSelected(value, index)}
              onDelete={() => remove(index)}
            />
          ))}
          {values.at(-1) !== '' && (
            <div className="c-add-group">
              <IconButton
                iconName="icon-plus"
                modifiers="m-small-icon m-left-offset"
                trackingId="1ffed090-444e-4516-8e3f-6655a5d5dad5"
                isDisabled={columnOptions.every(({ value }) => values.includes(value))}
                onClick={on.onGroupAdded}
              >
                {localize('reports.addGroup')}
              </IconButton>
            </div>
          )}
        </div>
      </SidePanelBody>
      <SidePanelFooter>
        <EditedPopupButtons
          popup={popup}
          onApply={on.onApply}
          cancelTrackingId="6795a2c7-7cd9-44d1-bff1-b88a9a301baa"
          applyTrackingId="705307e6-f7bb-46bb-93e1-f2989716b49e"
        />
      </SidePanelFooter>
    </SidePanel>
  );
}

interface GroupLevelFieldProps {
  level: GroupLevel;
  /**
   * Counted from 0, whereas the label of the delete button counts from 1.
   */
  index: number;
  /**
   * Has to include the level's current column, because the tooltip looks up its label here.
   */
  options: readonly GroupOption[];
  isDeletable: boolean;
  onSelect: (value: string) => void;
  onDelete: () => void;
}

function GroupLevelField({
  level,
  index,
  options,
  isDeletable,
  onSelect,
  onDelete,
}: GroupLevelFieldProps) {
  // Serves both as the selected option and as the key for finding the tooltip's label.
  const value = getLevelValue(level);
  const deleteLabel = localize('reports.deleteGroupLevel', [index + 1]);
  // The tooltip appears only if the level stands for more than one column name. When the combo box
  // reports null or undefined, `onSelect` gets an empty text, since `String(null)` would pass on
  // the word "null" as a column.
  return (
    <Level
      level={index}
      actions={
        <>
          {level.names.length > 1 && (
            <ContextInfoWithTooltip
              text={localize('reports.umbrellaTooltip', [
                options.find((option) => option.value === value)?.label,
              ])}
              trackingId="72c14ba9-970f-4f9a-9ce7-838e300ebc47"
            />
          )}
          <IconButton
            iconName="icon-delete"
            modifiers="m-right-offset"
            ariaLabel={deleteLabel}
            title={deleteLabel}
            trackingId="4d7ff6ad-388f-4311-9bc4-040572525362"
            isDisabled={!isDeletable}
            onClick={onDelete}
          />
        </>
      }
    >
      <SimpleComboBox
        label={getLevelLabel(index)}
        placeholder={localize('reports.selectColumn')}
        options={options}
        value={value}
        onChange={(chosen) => onSelect(String(chosen ?? ''))}
      />
    </Level>
  );
}
