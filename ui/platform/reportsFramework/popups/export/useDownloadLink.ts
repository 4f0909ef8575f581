import { useCallback, useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { ReportExportService } from '../../model/requests/ReportExportService';

interface Link {
  /** What it was asked for with. */
  address: string;
  /** Missing when the service gave none. */
  download?: string;
}

/** The address of the file for what is chosen now: with another choice, the former one is gone at once. */
export function useDownloadLink(address?: string) {
  const [newest] = useState(newestOnly);
  const [link, setLink] = useState<Link>();
  const load = useCallback(async () => {
    setLink(undefined);
    if (!address) return;
    try {
      const found = await newest(ReportExportService.getDownloadLink(address));
      if (found) setLink({ address, download: found.answer });
    } catch (error) {
      console.error(error);
      setLink({ address });
    }
  }, [address, newest]);
  useEffect(() => {
    void load();
    return newest.cancel;
  }, [load, newest]);
  const current = link?.address === address ? link : undefined;
  return {
    download: current?.download,
    hasFailed: current !== undefined && !current.download,
    reload: load,
  };
}
