import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { Router } from '../../core/router/Router';
import { Spinner } from '../display/Spinner';
import './texts';

/** Stands at the old address of a page, and opens its new address in the client at once. */
export function Redirect({ spaUrl }: { spaUrl: string }) {
  useEffect(() => {
    Router.replace({ to: spaUrl });
  }, [spaUrl]);
  return <Spinner message={localize('core.redirecting')} />;
}
