import type { ReactNode } from 'react';

interface SlotProps {
  children?: ReactNode;
}

/** The actions: push buttons as a rule, each with a `weight` if it has one. */
export const Buttons = ({ children }: SlotProps) => children;
Buttons.displayName = 'QuickActions.Buttons';

/** What stands before the actions. */
export const CustomSection = ({ children }: SlotProps) => children;
CustomSection.displayName = 'QuickActions.CustomSection';
