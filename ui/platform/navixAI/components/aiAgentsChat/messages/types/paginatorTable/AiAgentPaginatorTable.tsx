import { localize } from '@tovu/i18n';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { findTableGap } from '../table/findTableGap';
import { TableContent } from './TableContent';
import './texts';

/** A table of which the service has more than fits into a reply. */
export function AiAgentPaginatorTable({
  message: { text, inputData },
  isReadOnly = false,
  ...props
}: MessageDisplayProps) {
  if (typeof text === 'string' || !isPlainObject(text?.response)) {
    return localize('core.noDataAvailable');
  }
  return (
    <TableContent
      {...props}
      agentResponse={text}
      isReadOnly={isReadOnly}
      isRejected={isReadOnly && inputData?.action !== 'ACCEPT'}
    />
  );
}

export const paginatorTableReply: MessageView = {
  Display: AiAgentPaginatorTable,
  findGap: findTableGap,
};
