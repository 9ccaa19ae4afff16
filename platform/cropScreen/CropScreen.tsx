import { useEffect, useState } from "react";
import Cropper from "react-easy-crop";
import { ToolButton, ToolScreen } from "../fullScreen/ToolScreen";
import { type Area, editImage } from "../imageEditing";
import { PickerError } from "../pickerError";
import { CropHandles, type Size } from "./CropHandles";

interface Props {
  picture: Blob;
  shape: "free" | "circle";
  fit: number;
  onCropped(picture: Blob): void;
  onFailure(error: unknown): void;
}

/** The picture moves and zooms below the crop area; a free area also changes its size by its corners. */
export function CropScreen({ picture, shape, fit, onCropped, onFailure }: Props) {
  const [turns, setTurns] = useState(0);
  const address = useTurned(picture, turns, onFailure);
  const [position, setPosition] = useState({ x: 0, y: 0 });
  const [zoom, setZoom] = useState(1);
  const [shown, setShown] = useState<Size>();
  const [chosen, setSize] = useState<Size>();
  const size = chosen && shown && fitInto(shown, chosen); // the phone may have been turned since
  const [area, setArea] = useState<Area>();
  const [busy, setBusy] = useState(false);

  function turn() {
    setTurns((turns + 1) % 4);
    setPosition({ x: 0, y: 0 });
    setZoom(1);
    setArea(undefined);
  }

  async function crop() {
    setBusy(true);
    onCropped(await editImage(picture, { turns, crop: area, fit }));
  }

  return (
    <ToolScreen
      action="Done"
      actionDisabled={!area || busy}
      onAction={() => void crop().catch(onFailure)}
      onCancel={() => onFailure(new PickerError("E_PICKER_CANCELLED"))}
      tools={<ToolButton label="Rotate" onPress={turn} disabled={busy} />}
    >
      <div style={frame}>
        {address && (
          <Cropper
            key={address}
            image={address}
            crop={position}
            onCropChange={setPosition}
            zoom={zoom}
            onZoomChange={setZoom}
            onCropComplete={(_, pixels) => setArea(pixels)}
            setMediaSize={setShown}
            onMediaLoaded={setSize}
            {...(shape === "circle" ? { cropShape: "round", aspect: 1, showGrid: false } : { cropSize: size })}
          />
        )}
        {shape === "free" && size && shown && <CropHandles size={size} largest={shown} onResize={setSize} />}
      </div>
    </ToolScreen>
  );
}

const fitInto = (room: Size, size: Size): Size => ({
  width: Math.min(size.width, room.width),
  height: Math.min(size.height, room.height),
});

/** Room for a finger on the corners, away from the screen's edge, where a swipe goes back. */
const frame = { position: "absolute", inset: 24 } as const;

/** The address of the picture after some quarter turns, at its full size, so that crop areas fit the original. */
function useTurned(picture: Blob, turns: number, onFailure: (error: unknown) => void) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let made: string | undefined;
    let left = false;
    async function show() {
      const turned = turns ? await editImage(picture, { turns }) : picture;
      if (left) return;
      made = URL.createObjectURL(turned);
      setAddress(made);
    }
    show().catch(onFailure);
    return () => {
      left = true;
      setAddress(undefined);
      if (made) URL.revokeObjectURL(made);
    };
  }, [picture, turns]);
  return address;
}
