import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { AppShell } from '../../../ui/platform/app/shell/AppShell';
import { InlineButton } from '../../../ui/platform/components/buttons/InlineButton';
import './LoginAsNotice.css';
import './texts';

/** Reminds an administrator that this is another user's account. */
export const LoginAsNotice = () => (
  <div className="site-notice">
    <span>{localize('site.loginAs.notice', { name: User.full_name })}</span>
    <InlineButton onClick={() => AppShell.closeAccountView()}>
      {localize('site.loginAs.close')}
    </InlineButton>
  </div>
);
