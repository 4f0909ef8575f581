import { useLayoutEffect, useRef, useState } from 'react';
import { ElementResizeSource } from '../../core/react/hooks/resizeSources';
import { useElementSize } from '../../core/react/hooks/useElementSize';
import { AutoSizer } from '../display/AutoSizer';
import { HeadPillComponent, type HeadPillConfig } from './HeadPillComponent';

interface ResponsiveHeadPillProps {
  /** The variants of the pill, a bar in the page's header, from the widest to the narrowest. */
  config: readonly HeadPillConfig[];
}

/** Shows the widest variant of a pill that fits. A pill is a bar in a page's header. */
export function ResponsiveHeadPill({ config }: ResponsiveHeadPillProps) {
  const [resizeSource] = useState(() => new ElementResizeSource());
  const { width } = useElementSize({ resizeObserver: resizeSource });
  const [index, setIndex] = useState<number>();
  const [measuring, setMeasuring] = useState({ width, isOn: true });
  if (width !== measuring.width) setMeasuring({ width, isOn: Boolean(width) });

  // Contains all variants of the pill while they are measured, and is empty when the browser paints.
  const forms = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const room = forms.current?.parentElement?.clientWidth;
    if (!measuring.isOn || !forms.current || !room) return;
    const bars = [...forms.current.querySelectorAll(':scope > .c-head-pills')];
    const fitting = bars.findIndex((bar) => bar.clientWidth <= room);
    setIndex(fitting < 0 ? bars.length - 1 : fitting);
    setMeasuring((now) => ({ ...now, isOn: false }));
  }, [measuring]);

  const shown = index === undefined ? undefined : (config[index] ?? config.at(-1));
  return (
    <>
      <AutoSizer
        isHeightDisabled
        DEPRECATED_isMakeParentRelative
        onResize={(size) => resizeSource.trigger({ width: size.width })}
      />
      {shown && <HeadPillComponent key={`key_${index}`} {...shown} />}
      <div ref={forms} className="c-head-pills__responsive-pill-recalculate" aria-hidden="true">
        {measuring.isOn &&
          config.map((form, place) => (
            <HeadPillComponent
              key={`key_${place}`}
              {...form}
              title={undefined}
              isFitContainer={false}
            />
          ))}
      </div>
    </>
  );
}
