import { useState } from 'react';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';

export interface ReportBrowsingProps {
  isOpenOnMount?: boolean;
  onLookupOpen?: () => void;
  onLookupClose?: () => void;
}

/** The state of a popup for selecting records in a report, with callbacks that open and close it. */
export function useReportBrowsing({
  isOpenOnMount = false,
  onLookupOpen,
  onLookupClose,
}: ReportBrowsingProps) {
  const [isOpened, setIsOpened] = useState(isOpenOnMount);
  useEffectOnce(() => {
    if (isOpenOnMount) onLookupOpen?.();
  });
  return {
    open() {
      setIsOpened(true);
      onLookupOpen?.();
    },
    popup: {
      isOpened,
      onClose() {
        setIsOpened(false);
        onLookupClose?.();
      },
    },
  };
}
