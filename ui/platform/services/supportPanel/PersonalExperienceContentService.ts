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

/** A part of the content of a help topic. */
export interface ContentItem extends Omit<ServerContentItem, 'name'> {
  title?: string;
}

type TopicKey = Pick<SupportTopic, 'id' | 'triggerId'>;

export const TopicMapper = {
  /** Despite its name, `show_again` is true if the user doesn't want to see the topic again. */
  mapToDTO: ({ id, triggerId }: TopicKey, isHidden: boolean) => ({
    triggers: [{ event_id: id, trigger_id: triggerId }],
    show_again: isHidden,
  }),
};

const client = new DataService();

/** Loads the content of help topics, and stores which ones the user doesn't want to see again. */
export const PersonalExperienceContentService = {
  /** Loads a help topic's content. Callers show errors themselves. */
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
