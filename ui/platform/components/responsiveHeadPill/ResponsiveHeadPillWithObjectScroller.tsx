import { useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { ObjectScrollerCarousel } from '../objectScroller/ObjectScrollerCarousel';
import { ObjectScrollerService } from '../objectScroller/ObjectScrollerService';
import type { HeadPillConfig } from './HeadPillComponent';
import { ResponsiveHeadPill } from './ResponsiveHeadPill';

interface HeadPillWithObjectScrollerProps {
  config: readonly HeadPillConfig[];
  /** The route parameter that holds the id of the object that the page shows. */
  objectIdParameter?: string;
  /** Shows the links to other objects even if the page was opened with one object, or none. */
  isObjectScrollerAlwaysVisible?: boolean;
}

/** A bar for the page's header that begins with links to the previous and the next object. */
export function ResponsiveHeadPillWithObjectScroller({
  config,
  objectIdParameter = 'id',
  isObjectScrollerAlwaysVisible = false,
}: HeadPillWithObjectScrollerProps) {
  const forms = useMemo(() => {
    const isShown =
      isObjectScrollerAlwaysVisible || ObjectScrollerService.isAvailable(objectIdParameter);
    if (!isShown) return config;
    return config.map((form, index) => {
      const isCompact = index === config.length - 1;
      return {
        ...form,
        segments: [renderScroller(objectIdParameter, isCompact), ...form.segments],
        segmentsConfig: [{ isNoPadding: true, isNoShrink: true }, ...(form.segmentsConfig ?? [])],
      };
    });
  }, [config, objectIdParameter, isObjectScrollerAlwaysVisible]);
  return <ResponsiveHeadPill config={forms} />;
}

const renderScroller = (objectIdParameter: string, isCompact: boolean) => (
  <div className={classNames('c-head-pill-object-scroller', isCompact && 'm-compact')}>
    <ObjectScrollerCarousel objectIdParameter={objectIdParameter} isCompact={isCompact} />
  </div>
);
