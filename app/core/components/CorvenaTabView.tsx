import {
  Children,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
  useEffect,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { type PagerHandle, PagerView } from "~/platform/PagerView";
import { Sight } from "~/platform/sight";
import { TabBar, type TabBarLook } from "./TabBar";

export type CorvenaTabProps = PropsWithChildren<{
  tabLabel?: string;
  badgeCount?: number;
  badgeColor?: string;
  testID?: string;
}>;

/** One page of a `CorvenaTabView`, and what its tab says. */
export const CorvenaTab = ({ children }: CorvenaTabProps) => children;

type Props = TabBarLook & {
  /** `CorvenaTab` elements; one that is false or missing has no tab. */
  children?: ReactNode;
  /** Given together with `onIndexChange` by an owner who decides which tab is shown. */
  selectedIndex?: number;
  onIndexChange?(index: number): void;
  /** Takes the tabs away, and the swiping with them. */
  hideTabs?: boolean;
};

/** Pages that are turned by swiping or by the tabs above them. */
export function CorvenaTabView({ children, selectedIndex, onIndexChange, hideTabs, ...look }: Props) {
  const tabs = Children.toArray(children).filter((tab): tab is ReactElement<CorvenaTabProps> => isValidElement(tab));
  const pager = useRef<PagerHandle>(null);
  const [ownIndex, setOwnIndex] = useState(0);
  const [attempts, setAttempts] = useState(0);
  const [inSight, setInSight] = useState<number>();
  const index = selectedIndex ?? ownIndex;

  function ask(next: number) {
    if (next === index) return;
    if (onIndexChange) onIndexChange(next);
    else setOwnIndex(next);
    setAttempts((count) => count + 1);
  }

  // Also after an attempt that the owner didn't follow: the pages go back to where they were.
  useEffect(() => pager.current?.setPage(index), [index, attempts, tabs.length]);

  return (
    <View style={styles.fill}>
      {tabs.length > 1 && !hideTabs && (
        <TabBar {...look} tabs={tabs.map(({ props }) => props)} selectedIndex={index} onPress={ask} />
      )}
      <PagerView
        ref={pager}
        initialPage={index}
        onPageSelected={ask}
        onPageInSight={setInSight}
        scrollEnabled={!hideTabs}
      >
        {tabs.map((tab, position) => (
          <LazyPage key={tab.key} isShown={position === index || position === inSight}>
            {tab}
          </LazyPage>
        ))}
      </PagerView>
    </View>
  );
}

/** Drawn when it first comes into sight, and kept from then on. */
function LazyPage({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) {
  const wasShown = useRef(false);
  wasShown.current ||= isShown;
  return wasShown.current && <Sight isOpen={isShown}>{children}</Sight>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
