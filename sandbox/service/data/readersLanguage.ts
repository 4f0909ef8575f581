import { AsyncLocalStorage } from 'node:async_hooks';
import type { RequestHandler } from 'express';
import { type Language, languageOf, type Text } from './languages';

const reader = new AsyncLocalStorage<Language>();

/** Whatever an answer is made of, its reader finds jobs and cost centers by the names of one language. */
export const nameForReader: RequestHandler = (request, _response, next) =>
  reader.run(languageOf(request), next);

/** The language of who asks at present. Without a request, it is the company's own. */
export const getReadersLanguage = () => reader.getStore() ?? 'en';

/** What something is called for who asks at present. */
export const nameIt = (names: Text) => names[getReadersLanguage()];
