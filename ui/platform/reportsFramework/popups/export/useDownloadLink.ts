import { useCallback, useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { ReportExportService } from '../../model/requests/ReportExportService';

interface Link {
  /** The address from which the download link was requested. */
  address: string;
  /** `undefined` if the service has returned no link. */
  download?: string;
}

/** The exported file's download address. It is removed as soon as the export settings change. */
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
