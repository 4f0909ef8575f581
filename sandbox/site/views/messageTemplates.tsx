/*
 * Provides the message templates for routes whose last part is `broadcastMessageTemplates`.
 */
import { MessageTemplatesPage } from '../pages/letters/MessageTemplatesPage';
import { sitePage } from './sitePage';

export const broadcastMessageTemplates = sitePage(<MessageTemplatesPage />);
