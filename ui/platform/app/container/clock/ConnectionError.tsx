/*
 * Turns the connection status into one of three notices: the connection is back, the phone is
 * offline, or the site isn't responding.
 */
import { localize } from '@tovu/i18n';
import { Icon } from '../../../components/icons/Icon';
import './ConnectionError.css';

/** Shows whether the phone is offline, or the company's site isn't responding, until the connection is back. */
export function ConnectionError({ status }: { status?: string }) {
  // Returns early, so the cases below only deal with a missing connection.
  if (status === 'online') {
    return (
      <div className="notice m-online">
        <Icon icon="icon-tick" />
        <strong>{localize('offline.connectionEstablished')}</strong>
      </div>
    );
  }
  // Any other status, such as "pending" or none at all, gets the text about the site.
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
