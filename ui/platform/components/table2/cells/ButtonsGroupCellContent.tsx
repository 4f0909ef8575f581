/*
 * Lays out a cell's main button and, beside it, a collapsible group with the further buttons.
 * Without further buttons the group is left out, so that no empty menu appears.
 */
import type { ComponentProps } from 'react';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import { StyledButton } from '../../buttons/StyledButton';
import '../../layout/FlexGrid.css';

type ButtonRecord = ComponentProps<typeof StyledButton>;

interface ButtonsGroupCellContentProps {
  mainButton: ButtonRecord;
  /** The buttons in the menu beside the cell's main button. */
  collapsedButtons?: readonly ButtonRecord[];
}

/**
 * A text label serves as the React key, so the labels within one menu have to differ.
 */
export const ButtonsGroupCellContent = ({
  mainButton,
  collapsedButtons = [],
}: ButtonsGroupCellContentProps) => (
  <div className="c-flex m-center-middle">
    <StyledButton {...mainButton} />
    {collapsedButtons.length > 0 && (
      <CollapsibleButtonsGroup
        isInTable
        collapsedChildren={collapsedButtons.map((button, index) => (
          <StyledButton key={typeof button.label === 'string' ? button.label : index} {...button} />
        ))}
      />
    )}
  </div>
);
