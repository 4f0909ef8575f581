import type { FunctionComponent } from 'react';
import { compose } from '../../core/async/functionUtils';
import type { AnyComponent } from '../../core/react/wrapper';
import { ReportWrapper } from './ReportWrapper';

type Layer = (component: AnyComponent) => AnyComponent;

/** A report with all that its place asks for, the outermost first. What they hand one another, each says itself. */
export const stackReport = <HostProps extends object>(...layers: Layer[]) =>
  compose(...layers)(ReportWrapper) as unknown as FunctionComponent<HostProps>;
