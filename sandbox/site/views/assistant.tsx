/*
 * Provides the assistant's page; its route must end in `chat`, not `assistant`.
 */
import { AssistantPage } from '../pages/assistant/AssistantPage';
import { sitePage } from './sitePage';

export const chat = sitePage(<AssistantPage />);
