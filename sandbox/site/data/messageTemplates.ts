/*
 * Reads the names of the message templates for one event, and the texts of a single template by
 * its id.
 */
import { User } from '@tovu/runtime';
import { read, readList } from './siteService';

const EVENT = { event_id: 'BROADCAST_MESSAGE' };

interface TemplateNames {
  items: { id: number; display_name: string }[];
}

export interface MessageTemplate {
  subject: string;
  /** The text of messages with this template, as markup. */
  message: string;
  sms_message: string;
}

/**
 * The path is built on each call, so it takes the company's id as it is then.
 */
export const loadTemplateNames = () =>
  readList<TemplateNames>(
    `/v2/companies/${User.company?.id}/lookup/notification/profiles`,
    { items: [{ id: 0, display_name: '' }] },
    EVENT,
  );

export const loadTemplate = (id: number) =>
  read<MessageTemplate>(
    `/ui/notifications/profile/${id}`,
    { subject: '', message: '', sms_message: '' },
    EVENT,
  );
