/*
 * Renders the content of one tree row: an arrow or a gap, a checkbox or radio button, the name
 * and, if a selection type is given, a menu to take the branch whole or alone. It keeps no state
 * and doesn't judge the selection, but shows its props and reports presses through the callbacks.
 * Pressing the name expands or collapses a branch but selects a leaf, so within this content a
 * branch is selected through its other controls.
 */
import { localize } from '@tovu/i18n';
import { NoPresetStylesButton } from '../../../../../components/buttons/NoPresetStylesButton';
import { Icon } from '../../../../../components/icons/Icon';
import { ActionsPopover } from '../../../../../components/popovers/menus/ActionsPopover';
import { Tooltip } from '../../../../../components/popovers/tooltips/Tooltip';
import { CheckBox } from '../../../../../components/selection/CheckBox';
import { RadioButton } from '../../../../../components/selection/RadioButton';
import { joinLabel } from '../../../../../core/text/punctuation';
import type { CostCenterNode } from '../../../../../services/costCenters/CostCenterService';
import type { SelectionType } from './treeSelection';
import '../texts';

interface CostCenterTreeItemProps {
  node: CostCenterNode;
  isMultiSelect: boolean;
  isExpandable: boolean;
  isOpen: boolean;
  /**
   * `undefined` for a node that can't be selected, which gets no checkbox or radio button either.
   */
  isSelected?: boolean;
  isDisabled: boolean;
  /** How the branch is selected. `undefined` if it can't be selected with everything below it. */
  selectionType?: SelectionType;
  onToggle: () => void;
  onChoose: () => void;
  onTypeChoose: (type: 'all' | 'only') => void;
}

/**
 * Presses on a name are tracked by the kind of row, with or without a description. The name button
 * builds the key from `DESCRIBED_` and the kind, so the keys must keep this form.
 */
const TRACKING_IDS = {
  ARROW: '19d6271a-2536-458a-8b6b-49a22a97a702',
  LEAF: '478a7a75-b549-4146-89bc-88aab632fd28',
  DESCRIBED_LEAF: '117d73da-3b05-47ac-bb74-47dd836d41d3',
  BRANCH: '0ca4ee33-77a2-483c-b6cd-a6b32dc922dc',
  DESCRIBED_BRANCH: '7b2165f8-37d3-4505-bb86-a3b384a37334',
};

/** The content of a cost center's row in the tree. */
export function CostCenterTreeItem({
  node: { name, description, selectable },
  isMultiSelect,
  isExpandable,
  isOpen,
  isSelected,
  isDisabled,
  selectionType,
  onToggle,
  onChoose,
  onTypeChoose,
}: CostCenterTreeItemProps) {
  // Both components are used with the same props, so one element below serves single and multiple
  // selection.
  const Choice = isMultiSelect ? CheckBox : RadioButton;
  const kind = isExpandable ? 'BRANCH' : 'LEAF';
  // Only the name of a leaf is ever disabled. A locked branch must still open and close, since
  // nodes below it may be of interest, while its checkbox is disabled. The button is built once
  // here because it appears either inside a tooltip or without one.
  const nameButton = (
    <button
      type="button"
      className="c-tree-view__name"
      title={name}
      disabled={!isExpandable && isDisabled}
      data-tracking-id={TRACKING_IDS[description ? (`DESCRIBED_${kind}` as const) : kind]}
      onClick={isExpandable ? onToggle : onChoose}
    >
      {name}
    </button>
  );
  // The tooltip takes no tab stop of its own, as the button inside it can already be focused.
  return (
    <>
      {isExpandable ? (
        <button
          type="button"
          className={isOpen ? 'c-tree-view__arrow m-rotate-90' : 'c-tree-view__arrow'}
          aria-label={name}
          aria-expanded={isOpen}
          data-tracking-id={TRACKING_IDS.ARROW}
          onClick={onToggle}
        >
          <Icon icon="icon-link-arrow" />
        </button>
      ) : (
        <span className="c-tree-view__gap" />
      )}
      {selectable && (
        <Choice ariaLabel={name} checked={isSelected} disabled={isDisabled} onChange={onChoose} />
      )}
      {description ? (
        <Tooltip text={joinLabel(localize('core.description'), description)} isTabbable={false}>
          {nameButton}
        </Tooltip>
      ) : (
        nameButton
      )}
      {selectable && selectionType && (
        <SelectionTypeControl type={selectionType} onChoose={onTypeChoose} />
      )}
    </>
  );
}

/**
 * The user can pick just these two types. 'custom' describes a branch of which some cost centers
 * are selected, so it has no entry here, and no entry is marked while it applies.
 */
const CHOICES = [
  { type: 'all', key: 'core.all', trackingId: '23d019db-aa4f-45e2-937c-326802ad1e7b' },
  { type: 'only', key: 'employee.only', trackingId: '55b8d82f-3051-4f3e-9095-6d6b603f1fd2' },
] as const;

/** Shows whether a branch is selected with all, some or none of its cost centers, and changes that. */
function SelectionTypeControl({
  type,
  onChoose,
}: {
  type: SelectionType;
  onChoose: (type: 'all' | 'only') => void;
}) {
  // 'all' and 'custom' have labels of their own. A branch with the type 'custom' shows 'Some' in
  // the brackets, followed by the menu.
  const key = { all: 'core.all', custom: 'core.custom', only: '', notSelected: '' }[type];
  return (
    <span className="c-tree-view__type">
      ({localize(key || 'employee.only')}
      <ActionsPopover iconClasses="icon-field-dpd" ariaLabel={localize('core.actions')}>
        {CHOICES.map((choice) => (
          <NoPresetStylesButton
            key={choice.type}
            label={localize(choice.key)}
            className={choice.type === type ? 'selected' : undefined}
            trackingId={choice.trackingId}
            onClick={() => onChoose(choice.type)}
          />
        ))}
      </ActionsPopover>
      )
    </span>
  );
}
