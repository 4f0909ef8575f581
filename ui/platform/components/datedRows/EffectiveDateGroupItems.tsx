import type { ReactNode } from 'react';

interface ItemProps {
  children?: ReactNode;
}

const makeItem = (className: string, innerClassName: string) => (props: ItemProps) => (
  <div className={className}>
    <div className={innerClassName} {...props} />
  </div>
);

/* A cell in a dated row, for short values. The wide cells below take the remaining width. */

export const EffectiveDateGroup2FixedItem = makeItem(
  'eff-dated-group__grid-item m-width-100',
  'legacy-f-do-not-use',
);
export const EffectiveDateGroup2WideItem = makeItem(
  'eff-dated-group__grid-item m-grid-wide',
  'legacy-f-do-not-use',
);
export const EffectiveDateGroup3FixedItem = makeItem(
  'c-eff-dated-group__flex-item',
  'legacy-f-do-not-use node',
);
export const EffectiveDateGroup3WideItem = makeItem(
  'c-eff-dated-group__flex-item m-wide',
  'legacy-f-do-not-use node',
);
