import { readRecords } from '../../core/collections/readRecords';
import type { RequestOptions } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import type { SupportTopic } from './supportPanelRecords';

interface ServerContentItem {
  id: string | number;
  type: string;
  icon?: string;
  name?: string;
  description?: string;
}

/** A piece of what a topic tells. */
export interface ContentItem extends Omit<ServerContentItem, 'name'> {
  title?: string;
}

type TopicKey = Pick<SupportTopic, 'id' | 'triggerId'>;

export const TopicMapper = {
  /** To the service, "show again" is what somebody doesn't want to see again. */
  mapToDTO: ({ id, triggerId }: TopicKey, isHidden: boolean) => ({
    triggers: [{ event_id: id, trigger_id: triggerId }],
    show_again: isHidden,
  }),
};

const client = new DataService();

/** What topics tell, and which of them somebody doesn't want to see again. */
export const PersonalExperienceContentService = {
  /** The caller tells of a failure. */
  async getContent({ content }: Pick<SupportTopic, 'content'>): Promise<ContentItem[] | undefined> {
    const options: RequestOptions = { ...EXPLAINED_IN_PLACE, isRequired: true };
    const items = await client.get<ServerContentItem[]>(
      content?.url ?? '',
      undefined,
      undefined,
      options,
    );
    return items
      ? readRecords(items).map(({ name, ...item }) => ({ ...item, title: name }))
      : undefined;
  },

  showEvent: (report: ReturnType<typeof TopicMapper.mapToDTO>) =>
    client.put('/ui/personal-experience/triggers/view', report),
};
