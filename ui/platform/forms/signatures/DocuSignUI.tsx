/*
 * Runs one signing session of the external service within the page. On mounting, the effect hands
 * the session's addresses and key to `openOutsideSigning`, together with the container in which
 * the document appears. When that reports an end, `handleEnd` tells the service if the outcome
 * calls for it, then the caller, and lastly closes. Unmounting marks the session as unwanted and
 * removes the script.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { Modal } from '../../components/modals/Modal';
import { removeScript } from '../../core/dom/scriptLoader';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { DocuSignService } from './DocuSignService';
import { DocuSignSessionEndType, openOutsideSigning } from './openOutsideSigning';
import './texts';

export type SigningStatus = 'success' | 'warning';

export interface SigningSession {
  envelopeId: string;
  recipientId: string;
  integrationKey: string;
  docUrl: string;
  scriptUrl: string;
}

interface DocuSignUIProps extends SigningSession {
  onDocusignSessionEnd?: (status: SigningStatus, type: DocuSignSessionEndType) => unknown;
  /** Called when the signing has ended, whatever the outcome. */
  onClose: () => void;
}

/** The outcomes of signing that the client has to report to the service. */
const REPORTED: readonly string[] = [
  DocuSignSessionEndType.SIGNING_COMPLETE,
  DocuSignSessionEndType.DECLINE,
];

/** Embeds the view of the external signing service in which the user signs a document. */
export function DocuSignUI({
  onDocusignSessionEnd,
  onClose,
  envelopeId,
  recipientId,
  integrationKey,
  docUrl,
  scriptUrl,
}: DocuSignUIProps) {
  // A ref rather than state, so that `isWanted` reads the current value whenever it is called, and
  // a change causes no render.
  const isMounted = useRef(false);

  const handleEnd = useEvent(async (type: DocuSignSessionEndType) => {
    try {
      if (type === DocuSignSessionEndType.SESSION_TIMEOUT) {
        // A timeout is neither reported to the service nor passed to `onDocusignSessionEnd`. The
        // `finally` block still closes the view.
        const content = localize('core.docusignErrors.sessionExpired');
        Modal.error({ title: localize('core.whoops'), content });
        return;
      }
      if (REPORTED.includes(type)) {
        // Awaited before the caller is told: if the report fails, `onDocusignSessionEnd` is
        // skipped, the user sees the error, and the view closes all the same.
        await DocuSignService.createEnvelopeStatus({ envelopeId, recipientId, eventType: type });
      }
      const isSigned = type === DocuSignSessionEndType.SIGNING_COMPLETE;
      await onDocusignSessionEnd?.(isSigned ? 'success' : 'warning', type);
    } catch (error) {
      console.error('The end of the signing could not be told', error);
      Modal.error({
        title: localize('core.docusignErrors.statusUpdateTitle'),
        content: localize('core.docusignErrors.statusUpdateContent'),
      });
    } finally {
      onClose();
    }
  });

  useEffect(() => {
    isMounted.current = true;
    openOutsideSigning({
      scriptUrl,
      integrationKey,
      docUrl,
      selector: '#ds-container',
      isWanted: () => isMounted.current,
      onEnd: handleEnd,
    }).catch((error) => {
      console.error(error);
      Modal.error({ content: localize('core.docusignErrors.iframeLoading') });
    });
    // This also runs when a dependency changes, such as `docUrl`, before the effect opens the new
    // session.
    return () => {
      isMounted.current = false;
      removeScript(scriptUrl);
    };
  }, [scriptUrl, integrationKey, docUrl, handleEnd]);

  return (
    <div className="c-docusign-wrapper">
      <div id="ds-container" className="c-docusign-iframe" />
    </div>
  );
}
