export type PageRequest = {
  url: string;
  /** False for a frame inside the page. Not every phone tells. */
  isTopFrame?: boolean;
};

/**
 * Whether the view shows an answer with these headers. Android's gives all others to the system's downloads, with the
 * full address.
 */
export type CanShow = (headers: Headers) => boolean;

export type PageViewProps = {
  address: string;
  /** Asked before the page, or a frame inside it, goes to an address. */
  onShouldStartLoadWithRequest: (request: PageRequest) => boolean;
  /** Told each time the page begins or ends going somewhere. */
  onNavigationStateChange?: (state: PageRequest) => void;
  /** A sign of life: something has arrived. */
  onProgress: () => void;
  onLoad: () => void;
  onFail: () => void;
};
