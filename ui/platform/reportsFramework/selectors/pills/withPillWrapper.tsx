import type { ComponentClass } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { SelectorBoundary } from '../SelectorBoundary';
import './pills.css';

interface PillWrapperOptions {
  className?: string;
  /** Whether each button in the pill has an outline, instead of the whole pill. */
  isBgControlledByPill?: boolean;
}

interface WrappedPillProps {
  isDisabled?: boolean;
  /** Whether the selector currently filters out some of the rows. */
  isNarrowing?: boolean;
  /** If a pill can't be rendered, it is rendered again once its parameters change. */
  parameters?: unknown;
}

/** Wraps a pill in an item of the list of pills. A pill that renders nothing takes no room. */
export const withPillWrapper =
  ({ className = '', isBgControlledByPill = false }: PillWrapperOptions = {}) =>
  <Props extends WrappedPillProps>(Pill: ComponentClass<Props>) => {
    const name = getComponentDisplayName(Pill);
    if (typeof Pill.prototype?.render !== 'function') {
      throw new Error(`${name} must be class for inheritance inversion`);
    }
    const WrappedPill = (props: Props) => (
      <li className={classNames('c-report-pill', className, { 'm-narrowing': props.isNarrowing })}>
        <div
          className={classNames(
            'report-filters-pill-wrapper',
            isBgControlledByPill && 'm-inner-bg',
            props.isDisabled && 'm-disabled',
          )}
        >
          <SelectorBoundary source={props.parameters}>
            <Pill {...props} />
          </SelectorBoundary>
        </div>
      </li>
    );
    WrappedPill.displayName = `withPillWrapper(${name})`;
    return WrappedPill;
  };
