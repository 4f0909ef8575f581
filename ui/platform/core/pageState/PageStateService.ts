import { classicHost } from '../navigation/classicHost';
import {
  HostPageStatePersistence,
  type PageState,
  type PageStatePersistence,
  RouterPageStatePersistence,
} from './PageStatePersistence';
import { PAGE_STATE_KEYS } from './pageStateKeys';
