/*
 * Fetches the flags when a component mounts and again on `refresh`, and holds them in that
 * component's state. Both ways go through `fetchFlags`, which never rejects: a failure is logged
 * and ends the waiting. `loading` covers the first fetch and `refreshing` the later ones, during
 * which the earlier flags stay in use.
 */
import { useCallback, useEffect, useRef, useState } from "react";
import { FeatureFlagsService } from "../../configuration/registries";
import { useFeatureAPM } from "../APMProvider";

/** `flags` is empty until the service first answers: every flag then reads as off, whatever its default. */
export function useFeatureFlags<Flags extends Record<string, unknown>>(defaults: Flags) {
  const { APM } = useFeatureAPM();
  const [state, setState] = useState({ flags: {} as Partial<Flags>, loading: true, refreshing: false });
  // Lets `fetchFlags` keep one identity and still read the newest defaults. As a dependency, an
  // object written inline would start a fetch after every render.
  const latest = useRef({ defaults, APM });
  latest.current = { defaults, APM };

  const fetchFlags = useCallback(async () => {
    const { defaults, APM } = latest.current;
    try {
      const flags = await FeatureFlagsService.fetchFlags(defaults);
      setState({ flags, loading: false, refreshing: false });
    } catch (error) {
      void APM.log.error("Error when getting Feature Flag.", { error });
      // The flags from the last success stay, or the empty set if there was none.
      setState(({ flags }) => ({ flags, loading: false, refreshing: false }));
    }
  }, []);

  useEffect(() => void fetchFlags(), [fetchFlags]);

  const refresh = useCallback(() => {
    setState((before) => ({ ...before, refreshing: true }));
    void fetchFlags();
  }, [fetchFlags]);

  return { ...state, refresh };
}
