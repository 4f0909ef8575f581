import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Modal } from '../../../../components/modals/Modal';
import type { OptInRole } from '../../../../services/supportPanel/supportPanelRecords';
import { OptInService } from './OptInService';
import { OptInView } from './OptInView';
import './texts';

interface OptInContainerProps {
  roles: readonly OptInRole[];
  panelName?: string;
  /**
   * Called when the user has accepted a role at work, with a text such as "Your role is now Manager." The
   * form is busy until the returned promise settles.
   */
  onConfirm?: (message: string) => unknown;
  onCancel?: () => unknown;
}

/** Asks for the user's role at work, so that the support panel can show fitting help. */
export function OptInContainer({ roles, panelName, onConfirm, onCancel }: OptInContainerProps) {
  const [isRunning, setIsRunning] = useState(false);
  const run = async (answer: () => Promise<unknown>) => {
    setIsRunning(true);
    try {
      await answer();
    } catch (error) {
      // The error is only logged, since the user has already seen it.
      console.error(error);
    }
    setIsRunning(false);
  };
  const confirm = (role: OptInRole) =>
    run(async () => {
      await OptInService.confirm(role);
      await onConfirm?.(localize('core.optIn.confirmationMessage', { role: role.name ?? '' }));
    });
  const decline = () =>
    run(async () => {
      await OptInService.cancel();
      await onCancel?.();
    });
  return (
    <OptInView
      isLoading={isRunning}
      roles={roles}
      panelName={panelName}
      onConfirm={confirm}
      onCancel={() =>
        Modal.confirm({
          title: localize('core.optIn.confirmationTitle'),
          content: localize('core.optIn.confirmationQuestion'),
          onOk: decline,
        })
      }
    />
  );
}
