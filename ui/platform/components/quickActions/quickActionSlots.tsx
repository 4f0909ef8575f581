import type { ReactNode } from 'react';

interface SlotProps {
  children?: ReactNode;
}

/** The actions of `QuickActions`: usually buttons, each with an optional `weight`. */
export const Buttons = ({ children }: SlotProps) => children;
Buttons.displayName = 'QuickActions.Buttons';

/** Content above the actions of `QuickActions`. */
export const CustomSection = ({ children }: SlotProps) => children;
CustomSection.displayName = 'QuickActions.CustomSection';
