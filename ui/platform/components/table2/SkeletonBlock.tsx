import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import './SkeletonBlock.css';

/** A placeholder for a line of text that is still loading. */
export const SkeletonBlock = ({ modifiers }: { modifiers?: ModifiersValue }) => (
  <div className={joinClassNames('c-skeleton-block', modifiers, useBackgroundModifiers())} />
);
