import { type FunctionComponent, lazy, Suspense } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ReportProps } from './ReportProps';

/** Loaded when the first report is drawn. */
const Report = lazy(async () => {
  const { Report: loaded } = await loadPart(import('./Report'));
  return { default: loaded as FunctionComponent<object> };
});

export const ReportWrapper = (props: ReportProps) => (
  <Suspense fallback={<Spinner />}>
    <Report {...props} />
  </Suspense>
);
