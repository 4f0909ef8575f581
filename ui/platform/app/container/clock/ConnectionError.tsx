import { localize } from '@tovu/i18n';
import { Icon } from '../../../components/icons/Icon';
import './ConnectionError.css';

/** Shows whether the phone is offline, or the company's site isn't responding. */
export function ConnectionError({ status }: { status?: string }) {
  const isOffline = status === 'offline';
  return (
    <div className="notice" role="status">
      <Icon icon={isOffline ? 'icon-no-connection' : 'icon-troubleshooting'} />
      <p>
        {isOffline ? (
          <>
            <strong>{localize('offline.error.noConnection')}</strong>
            <br />
            {localize('offline.error.checkConnection')}
          </>
        ) : (
          <strong>{localize('offline.error.serverNotAvailable')}</strong>
        )}
      </p>
    </div>
  );
}
