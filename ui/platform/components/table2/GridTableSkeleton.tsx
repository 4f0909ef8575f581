import { useLayoutEffect, useRef } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { SkeletonBlock } from './SkeletonBlock';
import './GridTableSkeleton.css';

const validator = new ModifiersValidator({ 'm-no-bottom-border': true });

interface GridTableSkeletonProps {
  /** How many columns the loaded table will have. */
  columns?: number;
  isMobile?: boolean;
  modifiers?: ModifiersValue;
}

/** Takes the place of a table while its rows load. */
export function GridTableSkeleton({ columns = 1, isMobile, modifiers }: GridTableSkeletonProps) {
  const root = useRef<HTMLDivElement>(null);
  // Blocks that are added later would blink out of time with the others.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number of blocks depends on the number of columns.
  useLayoutEffect(() => {
    const blocks = root.current?.getAnimations({ subtree: true }) ?? [];
    for (const animation of blocks) animation.currentTime = 0;
  }, [columns]);
  const cells = Array.from({ length: isMobile ? 2 : columns }, (_, index) => (
    <div key={index} className="c-grid-table-skeleton__cell">
      <div className="c-grid-table-skeleton__block">
        <SkeletonBlock />
      </div>
    </div>
  ));
  return (
    <div
      ref={root}
      className={joinClassNames(
        'c-grid-table-skeleton',
        useBackgroundModifiers(),
        validator.getModifiers(modifiers),
        { 'm-mobile': isMobile },
      )}
      data-test="grid-table-skeleton"
    >
      <LightBackgroundThemingComp>
        <div className="c-grid-table-skeleton__content">
          <div className="c-grid-table-skeleton__header">
            <div className="c-grid-table-skeleton__row m-header-row">{cells}</div>
          </div>
          <div className="c-grid-table-skeleton__body">
            {[1, 2, 3].map((row) => (
              <div key={row} className="c-grid-table-skeleton__row">
                {cells}
              </div>
            ))}
          </div>
        </div>
      </LightBackgroundThemingComp>
    </div>
  );
}
