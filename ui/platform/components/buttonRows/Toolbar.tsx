import type { ReactNode } from 'react';
import { CollapsibleButtonsGroup } from './CollapsibleButtonsGroup';
import './Toolbar.css';

interface ToolbarSectionProps {
  children?: ReactNode;
  /** Items of the toolbar that are always in its popover, however much room there is. */
  collapsedChildren?: ReactNode;
  hasSpaces?: boolean;
  alignment: 'LEFT' | 'RIGHT';
}

const { ALIGNMENT } = CollapsibleButtonsGroup;

/** One end of a toolbar. The buttons nearest the toolbar's middle are the first to move to a popover. */
export const ToolbarSection = ({ alignment, ...props }: ToolbarSectionProps) => (
  <CollapsibleButtonsGroup
    {...props}
    alignment={ALIGNMENT[alignment]}
    size="COMPACT"
    isHideFromRight={alignment === 'LEFT'}
  />
);

type Section = Omit<ToolbarSectionProps, 'alignment'>;

/** A bar with buttons at both ends. */
export const Toolbar = ({
  leftSection,
  rightSection,
}: {
  leftSection?: Section;
  rightSection?: Section;
}) => (
  <div className="c-toolbar">
    {leftSection && (
      <div className="c-toolbar__item m-left">
        <ToolbarSection {...leftSection} alignment="LEFT" />
      </div>
    )}
    {rightSection && (
      <div className="c-toolbar__item m-right">
        <ToolbarSection {...rightSection} alignment="RIGHT" />
      </div>
    )}
  </div>
);
