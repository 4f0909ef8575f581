import type { ComponentClass } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { SelectorBoundary } from '../SelectorBoundary';
import './pills.css';

interface PillWrapperOptions {
  className?: string;
  /** The pill's own buttons have outlines, not the whole. */
  isBgControlledByPill?: boolean;
}

interface WrappedPillProps {
  isDisabled?: boolean;
  /** Some rows are left out by it now. */
  isNarrowing?: boolean;
  /** Whoever can't be drawn with one is tried again with the next. */
  parameters?: unknown;
}

/** Makes a class of pills an item of the list of pills. One that draws nothing takes no room. */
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
