/*
 * Builds the rows of actions at the bottom of a card. The footers keep no state: a selection comes
 * in as `isSelected` and goes back to the parent component through `onSelect`. The two footers
 * that combine quick actions with something else first ask `hasActions`, and fall back to the
 * simpler footer if there are none, so that no empty column takes up space.
 */
import type { ReactNode } from 'react';
import { SelectButton } from '../buttons/SelectButton';
import { FlexGrid } from '../layout/FlexGrid';
import { type MainAction, MainActions, type SplitAction } from './MainActions';
import { QuickActions, type QuickActionsProps } from './QuickActions';

const { ALIGN, FlexItem } = FlexGrid;

interface MainActionsFooterProps {
  actions: readonly MainAction[];
  splitActions?: readonly SplitAction[];
}

export const MainActionsFooter = (props: MainActionsFooterProps) => <MainActions {...props} />;

interface MainAndQuickActionsFooterProps {
  mainActions: readonly MainAction[];
  splitActions?: readonly SplitAction[];
  quickActions: QuickActionsProps;
  /** The main actions' share of the row, from 0 to 1. */
  mainActionsRelativeWidth?: number;
}

export function MainAndQuickActionsFooter({
  mainActions,
  splitActions,
  quickActions,
  mainActionsRelativeWidth = 0.5,
}: MainAndQuickActionsFooterProps) {
  // Without quick actions, the main actions get the whole row, and the relative width and the left
  // alignment don't apply.
  if (!hasActions(quickActions)) {
    return <MainActionsFooter actions={mainActions} splitActions={splitActions} />;
  }
  // Keeps the share between 0 and 1 before it becomes a percentage: 0.5 gives "50%", and 1.4 gives
  // "100%" instead of a column wider than the card.
  const width = `${Math.min(1, Math.max(0, mainActionsRelativeWidth)) * 100}%`;
  return (
    <div className="c-card__footer-grid">
      <div className="c-card__footer-grid-item" style={{ width }}>
        <MainActions
          actions={mainActions}
          splitActions={splitActions}
          alignment={MainActions.ALIGNMENT.LEFT}
        />
      </div>
      <div className="c-card__footer-grid-item">
        <QuickActions {...quickActions} />
      </div>
    </div>
  );
}

export const QuickActionsFooter = (props: QuickActionsProps) => <QuickActions {...props} />;
QuickActionsFooter.displayName = 'QuickActionsFooterProps';

interface SelectionFooterProps {
  isSelected?: boolean;
  /** Receives the state after the click. The parent component stores it and passes it as `isSelected`. */
  onSelect?: (isSelected: boolean) => void;
  isDisabled?: boolean;
}

export const SelectionFooter = ({ isSelected, onSelect, isDisabled }: SelectionFooterProps) => (
  <FlexGrid mainAxisAlign={ALIGN.MIDDLE}>
    <FlexItem>
      <SelectButton isSelected={isSelected} isDisabled={isDisabled} onClick={onSelect} />
    </FlexItem>
  </FlexGrid>
);

interface SelectionWithQuickActionsFooterProps
  extends Omit<SelectionFooterProps, 'isDisabled'>,
    QuickActionsProps {
  /**
   * Has its own name because it concerns the selection button alone; the quick actions stay
   * enabled.
   */
  isSelectDisabled?: boolean;
}

/**
 * Takes out the props of the selection, and passes all the others to `QuickActions`. A new prop
 * for the selection must be named here too, or it ends up among the quick actions.
 */
export function SelectionWithQuickActionsFooter({
  isSelected,
  onSelect,
  isSelectDisabled,
  ...quickActions
}: SelectionWithQuickActionsFooterProps) {
  if (!hasActions(quickActions)) {
    return (
      <SelectionFooter isSelected={isSelected} onSelect={onSelect} isDisabled={isSelectDisabled} />
    );
  }
  return (
    <FlexGrid mainAxisAlign={ALIGN.SPACE_BETWEEN} spaceBetweenChildren={{ mainAxis: 15 }}>
      <FlexItem canShrink={false}>
        <SelectButton isSelected={isSelected} isDisabled={isSelectDisabled} onClick={onSelect} />
      </FlexItem>
      <FlexItem canGrow>
        <QuickActions {...quickActions} />
      </FlexItem>
    </FlexGrid>
  );
}

interface VariableActionsFooterProps {
  leftFooterActions?: ReactNode;
  rightFooterActions?: ReactNode;
}

/**
 * A side without content gets no wrapper. The other one keeps its own class, `m-left` or
 * `m-right`, even if it is alone.
 */
export const VariableActionsFooter = ({
  leftFooterActions,
  rightFooterActions,
}: VariableActionsFooterProps) => (
  <div className="c-card__footer-flex">
    {leftFooterActions && (
      <div className="c-card__footer-flex-item m-left">{leftFooterActions}</div>
    )}
    {rightFooterActions && (
      <div className="c-card__footer-flex-item m-right">{rightFooterActions}</div>
    )}
  </div>
);

/**
 * A list that is left out counts as empty, so two icons without labels give 2 + 0 > 0. The footers
 * above can use this constant because they call it when they render, after the module has been
 * evaluated.
 */
const hasActions = ({ iconActions = [], labelActions = [] }: QuickActionsProps) =>
  iconActions.length + labelActions.length > 0;
