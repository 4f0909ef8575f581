import * as i18n from '@tovu/i18n';
import * as runtime from '@tovu/runtime';
import { version as reactVersion } from 'react';
import { version as reactDomVersion } from 'react-dom';
import { sharePackage } from '../../runtime/loaders/sharedScope';

/** Shares packages with client parts that other teams deploy, so that all use the same React and user. */
export function sharePackages() {
  sharePackage('react', reactVersion, () => import('react'));
  sharePackage('react/jsx-runtime', reactVersion, () => import('react/jsx-runtime'));
  sharePackage('react-dom', reactDomVersion, () => import('react-dom'));
  sharePackage('react-dom/client', reactDomVersion, () => import('react-dom/client'));
  sharePackage('@tovu/runtime', '1.0.0', async () => runtime);
  sharePackage('@tovu/i18n', '1.0.0', async () => i18n);
}
