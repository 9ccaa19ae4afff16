import { CustomerSupport, Strings } from "~/app/configuration/registries";
import { HelpLinks } from "~/app/core/appEnums";
import { useOpenLink } from "~/app/core/screenHooks/useOpenLink";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";

type HelpButtonProps = {
  /** Its address depends on the support service in use. */
  article: keyof typeof HelpLinks & keyof typeof Strings;
  /** Tells apart in the logs which screen has the button. */
  screen?: string;
  children: string;
};

/** Opens a help article; absent where there is none. */
export function HelpButton({ article, screen, children }: HelpButtonProps) {
  const openLink = useOpenLink();
  const link = CustomerSupport.showSalesforceIntegration ? HelpLinks[article] : Strings[article];
  if (!link) return null;
  const failure = `Unable to open ${article} URL${screen ? ` - ${screen}` : ""}`;
  return <SentenceButton.Action onPress={() => openLink(link, failure)}>{children}</SentenceButton.Action>;
}
