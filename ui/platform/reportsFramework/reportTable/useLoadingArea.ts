import { useLayoutEffect, useState } from 'react';

/** The area that the spinner covers while rows load. The header stays visible. */
export function useLoadingArea(top: { current: HTMLElement | null }, isLoading: boolean) {
  const [area, setArea] = useState<{ top: number; height: number }>();
  useLayoutEffect(() => {
    if (!isLoading || !top.current) return;
    const head = top.current.querySelector('thead')?.offsetHeight ?? 0;
    setArea({ top: head, height: top.current.offsetHeight - head });
  }, [top, isLoading]);
  return area;
}
