import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Spinner } from '../../../ui/platform/components/display/Spinner';
import '../../../ui/platform/app/shell/texts';
import './LoadingForm.css';

/** A form whose data is on its way: it is drawn without any, so that it keeps its shape. */
export const LoadingForm = ({ children }: { children: ReactNode }) => (
  <div
    className="site-loading-form"
    role="status"
    aria-label={localize('core.loading')}
    {...{ [Spinner.DATA_LOADING_INDICATOR]: '' }}
  >
    <fieldset disabled inert>
      {children}
    </fieldset>
  </div>
);
