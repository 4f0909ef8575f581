/*
 * Measures the width of the report with an `AutoSizer` and hands the wrapped component a
 * `resizeObserver` to subscribe to. Each measurement goes through `setWidth`, which stores the
 * width and then calls the listeners, so a new width needs no new props.
 */
import { useState } from 'react';
import { AutoSizer } from '../../../components/display/AutoSizer';
import { debounce } from '../../../core/async/functionUtils';
import { Listeners } from '../../../core/collections/Listeners';
import { customWrapper } from '../../../core/react/wrapper';
import type { ReportResizeObserver } from '../../api/ReportResizeObserver';

/** Tells the parts of a report how wide it is. */
export const withResizeListener = () =>
  customWrapper('withResizeListener', function Measured(props: object, Inner) {
    // Created once per mount, so that subscriptions and the last width survive rerenders.
    const [{ setWidth, resizeObserver }] = useState(createResizeObserver);
    return (
      <>
        <AutoSizer
          isHeightDisabled
          DEPRECATED_isMakeParentRelative
          onResize={({ width }) => setWidth(width)}
        />
        <Inner {...props} {...{ resizeObserver }} />
      </>
    );
  });

function createResizeObserver() {
  const listeners = new Listeners<[width?: number]>();
  // Stays undefined until the first measurement, and an immediate callback can receive it like
  // that.
  let latest: number | undefined;
  const resizeObserver: ReportResizeObserver = {
    subscribe({ callback, debounceMs, isInvokeImmediately }) {
      const debounced = debounceMs ? debounce(callback, debounceMs) : undefined;
      const remove = listeners.add(debounced ?? callback);
      // Calls `callback` itself and not the debounced form, so the first value comes without
      // delay.
      if (isInvokeImmediately) callback(latest);
      return () => {
        remove();
        // Without this, a delayed call could still arrive after the subscriber has left.
        debounced?.cancel();
      };
    },
  };
  return {
    resizeObserver,
    setWidth(width: number) {
      latest = width;
      listeners.call(width);
    },
  };
}
