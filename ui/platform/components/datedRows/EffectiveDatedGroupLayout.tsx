import { localize } from '@tovu/i18n';
import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { AddButton } from '../buttons/AddButton';
import { useCompactModifiers, useIsCompact } from '../density/useDensity';
import { EFFECTIVE_DATED_TYPE, type EffectiveDatedType } from './EffectiveDatedRow';
import '../formControls/inputs/groupSection.css';
import './EffectiveDatedGroup.css';
import './texts';

export interface DatedGroupLayoutProps {
  title?: ReactNode;
  /** The rows, each with a value and the first day on which it applies. */
  children?: ReactNode;
  isAddDisabled?: boolean;
  onAddClick: () => void;
  /** Describes the latest change of the rows to screen readers. */
  alert?: string;
  addButtonRef?: Ref<HTMLButtonElement>;
  groupRef?: Ref<HTMLDivElement>;
}

interface EffectiveDatedGroupLayoutProps extends DatedGroupLayoutProps {
  effectiveDatedType?: EffectiveDatedType;
  isAlignByLayoutColumns?: boolean;
  /** Whether new rows come first, and the button that adds them is above the rows. */
  isDescending?: boolean;
}

/** The frame around values that each apply from a date, with a title and the button that adds a value. */
export function EffectiveDatedGroupLayout({
  title,
  children,
  isAddDisabled,
  onAddClick,
  alert,
  addButtonRef,
  groupRef,
  effectiveDatedType,
  isAlignByLayoutColumns,
  isDescending,
}: EffectiveDatedGroupLayoutProps) {
  const isRange = effectiveDatedType === EFFECTIVE_DATED_TYPE.DATE_RANGE;
  const className = classNames(
    'eff-dated-group',
    useCompactModifiers(),
    !useIsCompact() && !isRange && 'm-default-max-width',
    isAlignByLayoutColumns && 'm-by-l-cols',
    isRange && 'm-overlapping-field',
  );
  const buttons = (
    <div className={classNames('eff-dated-group__buttons-area', isDescending && 'm-right')}>
      <AddButton
        label={localize('core.add')}
        isDisabled={isAddDisabled}
        onClick={onAddClick}
        buttonRef={addButtonRef}
        ignorePaddingsMode={isDescending ? 'RIGHT' : 'LEFT'}
      />
    </div>
  );
  return (
    <DatedGroupSection title={title} alert={alert}>
      <div ref={groupRef} className={className}>
        {isDescending && buttons}
        {children}
        {!isDescending && buttons}
      </div>
    </DatedGroupSection>
  );
}

/** The frame for the rows of `EffectiveDatedGroup3`. */
export const EffectiveDatedGroup3Layout = ({
  title,
  children,
  isAddDisabled,
  onAddClick,
  alert,
  addButtonRef,
  groupRef,
}: DatedGroupLayoutProps) => (
  <DatedGroupSection title={title} alert={alert}>
    <div ref={groupRef} className={classNames('c-eff-dated-group', useCompactModifiers())}>
      <div className="c-eff-dated-group__box">{children}</div>
      <div className="c-eff-dated-group__buttons-area">
        <AddButton
          isDisabled={isAddDisabled}
          onClick={onAddClick}
          buttonRef={addButtonRef}
          ignorePaddingsMode="LEFT"
        />
      </div>
    </div>
  </DatedGroupSection>
);

const DatedGroupSection = ({
  title,
  alert,
  children,
}: Pick<DatedGroupLayoutProps, 'title' | 'alert' | 'children'>) => (
  <div className="c-group-section m-small-border">
    <div className="u-visually-hidden" aria-live="polite">
      {alert}
    </div>
    {title && <h3 className="title">{title}</h3>}
    {children}
  </div>
);
