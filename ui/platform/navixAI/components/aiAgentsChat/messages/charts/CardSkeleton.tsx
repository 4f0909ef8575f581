/*
 * Builds placeholders from `SkeletonBlock` bars for content that is still loading. `CardSkeleton`
 * picks one of two layouts and puts it into `SkeletonContainer`, which takes other children just
 * as well.
 */
import type { ReactNode } from 'react';
import { SkeletonBlock } from '../../../../../components/table2/SkeletonBlock';
import { joinClassNames, type ModifiersValue } from '../../../../../core/react/classNames';
import { useBackgroundModifiers } from '../../../../../core/react/hooks/modifierHooks';
import './CardSkeleton.css';

interface SkeletonContainerProps {
  modifiers?: ModifiersValue;
  children?: ReactNode;
}

/**
 * Tests find a placeholder by this `data-test` value, so changing it means changing them too.
 */
export const SkeletonContainer = ({ modifiers, children }: SkeletonContainerProps) => (
  <div className={joinClassNames('c-skeleton-container', modifiers)} data-test="skeleton-loader">
    {children}
  </div>
);

/** A placeholder for a card while its content loads. */
export function CardSkeleton({ isMicrotile = false }: { isMicrotile?: boolean }) {
  // Stands before the branch because hooks must run in the same order on each render, even if
  // `isMicrotile` changes.
  const surface = useBackgroundModifiers();
  if (isMicrotile) {
    return (
      <SkeletonContainer>
        <div className={joinClassNames('c-card-skeleton', 'm-centered', surface)}>
          <SkeletonBlock modifiers="m-width-33 m-bottom-gap-12" />
          <SkeletonBlock modifiers="m-size-16 m-width-66" />
        </div>
      </SkeletonContainer>
    );
  }
  // Here the container and the card both get `m-height-100`; the small layout above sets it on
  // neither.
  return (
    <SkeletonContainer modifiers="m-height-100">
      <div className={joinClassNames('c-card-skeleton', 'm-height-100', surface)}>
        <div className="c-card-skeleton__title">
          <SkeletonBlock modifiers="m-size-16 m-bottom-gap-24" />
        </div>
        <SkeletonBlock modifiers="m-bottom-gap-12" />
        <SkeletonBlock modifiers="m-bottom-gap-12" />
        <SkeletonBlock modifiers="m-size-16 m-width-66" />
      </div>
    </SkeletonContainer>
  );
}
