/*
 * Offers a button for changing the password and confirms a change beside it. The popup is shown by
 * a service and not rendered within this section, so its success comes back through the
 * `onChanged` callback.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { FormMessages } from '../../parts/FormMessages';
import { ChangePasswordPopup } from './ChangePasswordPopup';
import './texts';

/** Opens the popup that changes the password, and shows a message after a change. */
export function PasswordSetting() {
  const [isChanged, setIsChanged] = useState(false);
  const open = () => {
    // Clears the confirmation of an earlier change, so that cancelling the popup this time doesn't
    // leave a success message behind.
    setIsChanged(false);
    ViewPopupService.showPopup({
      id: 'change_password',
      componentElement: <ChangePasswordPopup onChanged={() => setIsChanged(true)} />,
    });
  };
  return (
    <section className="site-password">
      <StyledButton label={localize('site.settings.password.change')} onClick={open} />
      <FormMessages failures={[]}>
        {isChanged && (
          <InlineMessages.Success>
            {localize('site.settings.password.changed')}
          </InlineMessages.Success>
        )}
      </FormMessages>
    </section>
  );
}
