import { AsyncLocalStorage } from 'node:async_hooks';
import type { RequestHandler } from 'express';
import { type Language, languageOf, type Text } from './languages';

const reader = new AsyncLocalStorage<Language>();

/**
 * Middleware that sets the user's language for the whole request. Jobs and cost centers then have names in
 * it.
 */
export const nameForReader: RequestHandler = (request, _response, next) =>
  reader.run(languageOf(request), next);

/** Calls `describe` with a language other than the request's, such as for a phone, which doesn't send its own. */
export const nameIn = <Described>(language: Language, describe: () => Described) =>
  reader.run(language, describe);

/** The language of the user whose request is handled. Outside of requests, it is English. */
export const getReadersLanguage = () => reader.getStore() ?? 'en';

/** Picks the name in the language of the user whose request is handled. */
export const nameIt = (names: Text) => names[getReadersLanguage()];
