import { useLayoutEffect, useState } from 'react';

/** What covers the rows while others are on their way. The head stays in sight. */
export function useLoadingArea(top: { current: HTMLElement | null }, isLoading: boolean) {
  const [area, setArea] = useState<{ top: number; height: number }>();
  useLayoutEffect(() => {
    if (!isLoading || !top.current) return;
    const head = top.current.querySelector('thead')?.offsetHeight ?? 0;
    setArea({ top: head, height: top.current.offsetHeight - head });
  }, [top, isLoading]);
  return area;
}
