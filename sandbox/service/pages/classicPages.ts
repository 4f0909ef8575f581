/*
 * Combines the sign-in pages, the switch pages and the static font files into one Express router.
 */
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import express, { Router } from 'express';
import type { Service } from '../Service';
import { signInPages } from './signInPages';
import { switchPages } from './switchPages';

/**
 * Resolving the package's own package.json finds its folder wherever Node's module lookup locates
 * it.
 */
const FONTS = dirname(
  createRequire(import.meta.url).resolve('@fontsource-variable/figtree/package.json'),
);

/** The pages that the service renders itself, and their font. */
export function classicPages(service: Service) {
  const router = Router();
  // Browsers may keep a font for a year without asking again, so changed content needs a new file
  // name.
  router.use('/ta/fonts', express.static(`${FONTS}/files`, { immutable: true, maxAge: '1y' }));
  router.use(signInPages(service));
  router.use(switchPages(service));
  return router;
}
