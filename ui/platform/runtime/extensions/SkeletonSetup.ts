/*
 * Writes one debug message for each skeleton entry and then a total, without changing or showing
 * anything.
 */
import { newDebugger } from '../newDebugger';
import type { SkeletonRecord } from './skeletonRefs';

/** Only reports what there is: skeletons are the hosting page's to show. */
export class SkeletonSetup {
  constructor(private readonly skeletons: SkeletonRecord) {}

  configure() {
    const debug = newDebugger('Setup::Skeleton');
    let count = 0;
    for (const [key, { skeleton }] of Object.entries(this.skeletons)) {
      // A key may have no skeleton. It is reported but not counted.
      if (!skeleton) {
        debug(`✖ No skeleton found for key '${key}'`);
        continue;
      }
      count += 1;
      debug(
        `✔ Registering skeleton '${key}' with variant '${skeleton.variant}' (customSkeletonHide=${skeleton.customSkeletonHide})`,
      );
    }
    // One gives "1 skeleton"; zero gives "0 skeletons".
    debug(`✔ ${count} skeleton${count === 1 ? '' : 's'} registered`);
  }
}
