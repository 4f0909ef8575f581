/*
 * Fetches the configuration of a page's message, stores its parameters in GlobalMessageService
 * under its type, and draws the message through a portal into an element found by id. The
 * container keeps just the type in state. Visibility and parameters come from the service's
 * observables, so a change there takes effect without another load.
 */
import { useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import type { GlobalMessageType } from '../../../components/messages/GlobalMessage';
import {
  type GlobalMessageConfig,
  GlobalMessageService,
} from '../../../components/messages/GlobalMessageService';
import { useObservableValue } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { usePart } from './usePart';

const loadGlobalMessage = async () =>
  (await loadPart(import('../../../components/messages/GlobalMessage'))).GlobalMessage;
/**
 * Defined outside the component to keep one identity, since the effect runs again for each new
 * function. A function passed as the prop needs a stable identity too.
 */
const getCurrentMessage = () => GlobalMessageService.getGlobalMessageForCurrentPage();

interface GlobalMessageContainerProps {
  /** Loads the message above the page. By default, the page shows the message of its menu entry. */
  onGetStaticGlobalMessageConfig?: () => Promise<GlobalMessageConfig>;
}

/** Shows the global message of the current page above its content. */
export function GlobalMessageContainer({
  onGetStaticGlobalMessageConfig: getConfig = getCurrentMessage,
}: GlobalMessageContainerProps) {
  const [type, setType] = useState<GlobalMessageType>();
  useEffect(() => {
    // Cleared by the cleanup, so a slow answer to an earlier request can't replace the type of a
    // later one.
    let isCurrent = true;
    const load = async () => {
      const config = await getConfig();
      if (!isCurrent) return;
      setType(config.type);
      GlobalMessageService.saveParams(config.type, config.params);
    };
    load().catch(console.error);
    return () => {
      isCurrent = false;
    };
  }, [getConfig]);
  const isVisible = useObservableValue(GlobalMessageService.isMessageVisible);
  return type && isVisible[type] ? <Message type={type} /> : null;
}

function Message({ type }: { type: GlobalMessageType }) {
  const params = useObservableValue(GlobalMessageService.messagesParams)[type];
  const GlobalMessage = usePart(loadGlobalMessage);
  const place = document.getElementById('_global_message');
  // Both hooks run before this return, which keeps their order the same while the component is
  // still loading.
  if (!GlobalMessage || !place) return null;
  return createPortal(
    <GlobalMessage
      messageType={type}
      messageParams={params}
      onDismiss={() => GlobalMessageService.handleDismiss(type)}
    />,
    place,
  );
}
