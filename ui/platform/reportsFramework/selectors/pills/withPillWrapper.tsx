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
  /** Whether the parameter currently filters out some of the report's rows. */
  isNarrowing?: boolean;
  /** The filter's values in the pill above a report. After an error, a change renders the pill again. */
  parameters?: unknown;
}

/** Wraps a pill, which shows a filter above a report, in a list item. An empty pill takes no room. */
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
