import { View } from "react-native";
import { AvatarUploadProgressIndicator } from "../AvatarUploadProgressIndicator";
import { LoadingIndicator } from "../LoadingIndicator";

export default { title: "Vessra/LoadingIndicator" };

export const Large = () => <LoadingIndicator size="large" />;

export const Small = () => <LoadingIndicator size="small" />;

export const Flubber = () => <LoadingIndicator size="large" type="flubber" />;

export const AvatarUpload = () => (
  <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 16, padding: 16 }}>
    {[0, 42.7, 80, 100].map((uploadProgress) => (
      <AvatarUploadProgressIndicator key={uploadProgress} avatarSize={72} uploadProgress={uploadProgress} />
    ))}
  </View>
);
