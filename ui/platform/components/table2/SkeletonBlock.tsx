import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import './SkeletonBlock.css';

/** Stands for a line of text that has yet to come. */
export const SkeletonBlock = ({ modifiers }: { modifiers?: ModifiersValue }) => (
  <div className={joinClassNames('c-skeleton-block', modifiers, useBackgroundModifiers())} />
);
