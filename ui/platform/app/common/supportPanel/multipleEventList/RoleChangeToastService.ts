import { User } from '@tovu/runtime';
import { TOAST_CONSTANTS } from '../../../../components/LibraryConstants';
import { ToastMessages } from '../../../../components/messages/ToastMessages';
import { OptInService } from '../optIn/OptInService';
import { SupportPanelService } from '../SupportPanelService';

const { TOAST, TOAST_TYPE } = TOAST_CONSTANTS;

/** Shows a toast when the client starts, if the user was given another role at work, with other help. */
export class RoleChangeToastServiceClass {
  private id?: Promise<number | undefined>;
  /** Whether the toast about a new role was visible. In that case, closing the toast declines the role. */
  private viewed = false;

  init() {
    if (this.id || !this.isToastPopupAvailable() || !SupportPanelService.isRenderedHere()) return;
    this.id = ToastMessages.addToastMessage({
      type: ToastMessages.TYPE.AUTOMATED_ROLE_CHANGE,
      onAction: () => {
        this.viewed = false;
        SupportPanelService.openPanelWithMyTopicsTab();
        this.decline();
      },
      onView: () => {
        this.viewed = true;
      },
      onRemove: () => {
        if (this.viewed) this.decline();
        this.viewed = false;
        this.id = undefined;
      },
    }).catch((error) => {
      console.error(error);
      return undefined;
    });
  }

  /** Closes the toast about the user's new role at work, as the support panel now shows its help topics. */
  async close() {
    this.viewed = false;
    const id = await this.id;
    if (id !== undefined) ToastMessages.removeToastMessageById(id);
  }

  isToastPopupAvailable() {
    const { announcements } = User;
    return (
      Array.isArray(announcements) &&
      announcements.some(
        (item) => item?.type === TOAST && item.toast_type === TOAST_TYPE.ROLE_CHANGE,
      )
    );
  }

  private decline() {
    OptInService.cancel({ isBackground: true }).catch(console.error);
  }
}

export const RoleChangeToastService = new RoleChangeToastServiceClass();
