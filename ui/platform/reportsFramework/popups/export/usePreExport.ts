import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useState } from 'react';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ExportJob } from '../../model/requests/ReportExportService';
import { PreExportRunner } from './PreExportRunner';
import './texts';

/** Has the view prepared as the popup opens, and again when asked. Neither a job nor a reason: at work. */
export function usePreExport(onRunPreExport: ReportApiHandlers['onLoadExportAssets']) {
  const run = useEvent(onRunPreExport);
  const [runner] = useState(() => new PreExportRunner({ onRunPreExport: run }));
  const [outcome, setOutcome] = useState<{ job?: ExportJob; reason?: string }>({});
  const prepare = useCallback(async () => {
    setOutcome({});
    try {
      setOutcome({ job: await runner.runPreExport() });
    } catch (error) {
      console.error(error);
      setOutcome({ reason: explain(error) });
    }
  }, [runner]);
  useEffect(() => {
    void prepare();
    return () => runner.abortPreExport();
  }, [prepare, runner]);
  return { ...outcome, prepare };
}

/** A job that has failed rejects with a text. */
const explain = (error: unknown) =>
  typeof error === 'string'
    ? error
    : explainFailure(error, localize('reports.exportNotPrepared')).join(' ');
