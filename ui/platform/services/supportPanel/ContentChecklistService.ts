import type { RequestOptions } from '../../core/http/requestTypes';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';
import { ContentChecklistMapper, type ServerChecklist } from './ContentChecklistMapper';

type Id = string | number;

const client = new DataService();

/** Loads and changes the checklist of a help topic, which contains the checklist's address. */
export const ContentChecklistService = {
  async getChecklists(address: string, { eventId }: { eventId: Id }, options?: RequestOptions) {
    const query = encodeQuery({ event_id: eventId });
    const checklist = await client.read<ServerChecklist>(address, query, undefined, options);
    if (!Object.keys(checklist).length) throw new Error('The checklist has not come.');
    return ContentChecklistMapper.mapToUI(checklist);
  },

  /** Marks a step as completed, or as open if the service has stored it as completed. */
  saveChecklists: (address: string, itemId: Id, topic: { eventId: Id }) =>
    client.put(
      `${address}/items/${encodeURIComponent(itemId)}/status`,
      ContentChecklistMapper.mapToDTO(topic),
    ),
};
