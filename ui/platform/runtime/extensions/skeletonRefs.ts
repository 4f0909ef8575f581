/** The placeholder that the page around the client shows until a view has loaded. */
export interface Skeleton {
  variant?: string;
  customSkeletonHide?: boolean;
  [field: string]: unknown;
}

/** Skeletons by the key of their route: the path of the page bundle, "/" and the view. */
export type SkeletonRecord = Record<string, { skeleton?: Skeleton }>;

class SkeletonRef {
  constructor(
    private readonly kind: string,
    readonly key: string,
    readonly skeleton?: Skeleton,
  ) {}

  get displayName() {
    return `<${this.kind}> | ${this.key} | Variant: ${this.skeleton?.variant ?? 'None'}`;
  }

  toObject(): SkeletonRecord {
    return { [this.key]: { skeleton: this.skeleton } };
  }
}

export class StaticSkeletonRef extends SkeletonRef {
  constructor(key: string, skeleton?: Skeleton) {
    super('StaticSkeleton', key, skeleton);
  }
}

export class FederatedSkeletonRef extends SkeletonRef {
  constructor(key: string, skeleton?: Skeleton) {
    super('FederatedSkeletonRef', key, skeleton);
  }
}
