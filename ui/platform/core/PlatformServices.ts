/** What most screens need of the platform, in one import. */
export { Config, User } from '@tovu/runtime';
export { WindowResizeService } from './dom/WindowResizeService';
export { RuntimeEvents } from './events/RuntimeEvents';
export { BaseService } from './http/BaseService';
export { NavigationModel } from './navigation/NavigationModel';
export { ModifiersValidator } from './react/ModifiersValidator';
export { Router } from './router/Router';
export { Device } from './shell/Device';
