import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { Router } from '../../core/router/Router';
import { Spinner } from '../display/Spinner';
import './texts';

/** Stands for a page that has moved: another one of the client takes its place at once. */
export function Redirect({ spaUrl }: { spaUrl: string }) {
  useEffect(() => {
    Router.replace({ to: spaUrl });
  }, [spaUrl]);
  return <Spinner message={localize('core.redirecting')} />;
}
