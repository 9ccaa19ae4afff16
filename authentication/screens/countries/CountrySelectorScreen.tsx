import { type Country, countriesList } from "~/app/core/fields/countriesList";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { CountryPicker } from "./CountryPicker";

const rows = countriesList.map((country) => ({
  id: country.isoCode,
  name: country.name,
  dialPrefix: country.countryCode,
  country,
}));

type CountrySelectorScreenProps = { selectedCountry?: Country; onSelectedCountry(country: Country): void };

/** The country of the phone that gets the codes. */
export function CountrySelectorScreen({ selectedCountry, onSelectedCountry }: CountrySelectorScreenProps) {
  const { goBack } = useCoreNavigation();
  return (
    <CountryPicker
      title="MFA registration"
      countries={rows}
      selectedId={selectedCountry?.isoCode}
      onSelect={({ country }) => onSelectedCountry(country)}
      goBack={goBack}
    />
  );
}
