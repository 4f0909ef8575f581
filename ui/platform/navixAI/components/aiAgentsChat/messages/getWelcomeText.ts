/*
 * Puts both names into the greeting unchanged; `WelcomeMessage` escapes them beforehand.
 */
import { localize } from '@tovu/i18n';
import './texts';

export const getWelcomeText = (firstName: string, lastName: string) =>
  localize('navixAI.welcome.messageWithName', { firstName, lastName });
